import { ResourceActionStatus } from "src/api";
import {
  _,
  AppError,
  AppErrorName,
  contained,
  DetailsPageType,
  Resource,
  useRunSaga,
  useSelector,
} from "src/core";
import { BackHeader, ErrorMessageWithRetry, Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { deepLinkingAdDetailsRouteLoader } from "../loaders/adPage";
import { AdPage } from "../page/AdPage";
import { DisabledAdScreen } from "../page/DisabledAdScreen";
import { RemarketingPagePlaceholder } from "../page/placeholders";
import { getAdIsGoneMessage } from "../record/hooks";
import { selectAd, selectFetchFor } from "../selectors";
import { useStoredRecord } from "../useStoredRecord";

function LoadFailure({ adExternalID, error }: { adExternalID: string; error: unknown }) {
  const runSaga = useRunSaga();
  if (error instanceof AppError && error.name === AppErrorName.NOT_FOUND) {
    return <DisabledAdScreen ad={null} message={getAdIsGoneMessage()} />;
  }
  const retry = () => runSaga(contained(deepLinkingAdDetailsRouteLoader), { adExternalID });
  return (
    <Screen header={<BackHeader title="" />}>
      <ErrorMessageWithRetry subtitle={_("ad")} onRetryPress={retry} />
    </Screen>
  );
}

/** An ad of which only the identifier is known: from a link, a chat or an order. */
export default function AdDetailsDeepLinkingScreen() {
  const { adExternalID, pageType } = useRouteParams(MainRoutes.AD_DETAILS_DEEPLINKING);
  const ad = useStoredRecord(selectAd, adExternalID);
  const fetch = useSelector((state) => selectFetchFor(state, Resource.AD, adExternalID));
  if (pageType === DetailsPageType.REMARKETING) {
    return (
      <Screen>
        <RemarketingPagePlaceholder />
      </Screen>
    );
  }
  return !ad && fetch?.status === ResourceActionStatus.FAILED ? (
    <LoadFailure adExternalID={adExternalID} error={fetch.error} />
  ) : (
    <AdPage ad={ad} withBottomBar />
  );
}

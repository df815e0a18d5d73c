import { ResourceActionStatus } from "src/api";
import { _, contained, DetailsPageType, Resource, useRunSaga, useSelector } from "src/core";
import { BackHeader, ErrorMessageWithRetry, Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { deepLinkingAdDetailsRouteLoader } from "../loaders/adPage";
import { AdPage } from "../page/AdPage";
import { MissingAdScreen } from "../page/DisabledAdScreen";
import { RemarketingPagePlaceholder } from "../page/placeholders";
import { useAdOfPage } from "../record/hooks";
import { selectFetchFor, selectIsGone } from "../selectors";

function LoadFailure({ adExternalID }: { adExternalID: string }) {
  const runSaga = useRunSaga();
  if (useSelector((state) => selectIsGone(state, Resource.AD, adExternalID))) {
    return <MissingAdScreen />;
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
  const ad = useAdOfPage(adExternalID, null);
  const status = useSelector((state) => selectFetchFor(state, Resource.AD, adExternalID)?.status);
  if (pageType === DetailsPageType.REMARKETING) {
    return (
      <Screen>
        <RemarketingPagePlaceholder />
      </Screen>
    );
  }
  return !ad && status === ResourceActionStatus.FAILED ? (
    <LoadFailure adExternalID={adExternalID} />
  ) : (
    <AdPage ad={ad} withBottomBar />
  );
}

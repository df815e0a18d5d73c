import { MainRoutes, useRouteParams } from "src/navigation";
import { AdPage } from "../page/AdPage";
import { selectAd } from "../selectors";
import { useStoredRecord } from "../useStoredRecord";

/** One's own ad, opened from the list of them. */
export default function AdDetailsOwnerViewScreen() {
  const { ad: listed } = useRouteParams(MainRoutes.AD_DETAILS_OWNER_VIEW);
  const stored = useStoredRecord(selectAd, listed.externalID);
  return <AdPage ad={stored ?? listed} />;
}

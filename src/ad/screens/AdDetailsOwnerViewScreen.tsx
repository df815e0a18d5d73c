import { MainRoutes, useRouteParams } from "src/navigation";
import { AdPage } from "../page/AdPage";
import { useAdOfPage } from "../record";

/** One's own ad, opened from the list of them. */
export default function AdDetailsOwnerViewScreen() {
  const { ad } = useRouteParams(MainRoutes.AD_DETAILS_OWNER_VIEW);
  return <AdPage ad={useAdOfPage(ad.externalID, ad)} />;
}

import { useAdDetailsInterstitial } from "src/dfp";
import { MainRoutes, useRouteParams } from "src/navigation";
import { AdPage } from "../page/AdPage";
import { useAdOfPage } from "../record";

/** An ad of a list: stands at once with the card's record. */
export default function SearchedAdDetailsScreen() {
  const { ad: listed } = useRouteParams(MainRoutes.AD_DETAILS_SEARCH);
  const ad = useAdOfPage(listed.externalID, listed);
  useAdDetailsInterstitial(ad);
  return <AdPage ad={ad} withBottomBar />;
}

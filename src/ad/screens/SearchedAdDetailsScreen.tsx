import { useStableValueSelector } from "src/core";
import { useAdDetailsInterstitial } from "src/dfp";
import { type Ad, AdUtils } from "src/domain";
import { MainRoutes, useRouteParams } from "src/navigation";
import { AdPage } from "../page/AdPage";
import { selectAdByID } from "../selectors";

/** An ad of a list: stands at once with the card's record, and keeps the full ad once that has landed. */
export default function SearchedAdDetailsScreen() {
  const { ad: listed } = useRouteParams(MainRoutes.AD_DETAILS_SEARCH);
  const ad = useStableValueSelector(
    (state): Ad => selectAdByID(state, listed.externalID) ?? listed,
    AdUtils.isFullAd,
  );
  useAdDetailsInterstitial(ad);
  return <AdPage ad={ad} withBottomBar />;
}

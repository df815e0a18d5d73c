import { useSelector } from "src/core";
import type { Ad } from "src/domain";
import { selectLatestAd, selectNewestAd } from "./selectors";

export { changeLatestAd, forgetLatestAds, learnLatestAds } from "./actions";
export { type LatestAds, latestAdsReducer } from "./reducer";
export { selectLatestAd, selectNewestAd };

/** The ad as the newest answer had it, whichever screen asked for that. */
export const useLatestAd = <Held extends Ad | null | undefined>(ad: Held): Held =>
  useSelector((state) => selectLatestAd(state, ad));

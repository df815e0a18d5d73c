import type { Ad, FullAd } from "src/domain";

export const LatestAdsActions = Object.freeze({
  CHANGE: "latestAds/CHANGE",
  LEARN: "latestAds/LEARN",
  FORGET: "latestAds/FORGET",
} as const);

/** What was just done to an ad, before any answer holds it. */
export const changeLatestAd = (ad: Ad, changes: Partial<FullAd>) => ({
  type: LatestAdsActions.CHANGE,
  ad,
  changes,
});

/** What an answer held that no resource keeps. */
export const learnLatestAds = (ads: readonly Ad[]) => ({ type: LatestAdsActions.LEARN, data: ads });

/** Some of them hold what only one person may see. */
export const forgetLatestAds = () => ({ type: LatestAdsActions.FORGET });

import type { FullAd } from "src/domain";

export const LatestAdsActions = Object.freeze({ CHANGE: "latestAds/CHANGE" } as const);

/** What was just done to an ad, before any answer holds it. */
export const changeLatestAd = (externalID: string, changes: Partial<FullAd>) => ({
  type: LatestAdsActions.CHANGE,
  externalID,
  changes,
});

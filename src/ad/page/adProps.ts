import type { Ad } from "src/domain";

export interface AdProps {
  ad: Ad;
}

/** For `memo`: what the list's record already says is not drawn again when the full ad lands. */
export const isSameAd = (before: AdProps, after: AdProps): boolean =>
  before.ad.externalID === after.ad.externalID;

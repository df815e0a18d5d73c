import type { Ad } from "src/domain";

export interface AdProps {
  ad: Ad;
}

/** For `memo`: what the list's record already says is not drawn again when the full ad of the same moment lands. */
export const isSameAd = ({ ad: before }: AdProps, { ad: after }: AdProps): boolean =>
  before.externalID === after.externalID && before.updatedAt === after.updatedAt;

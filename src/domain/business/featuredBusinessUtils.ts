import { FeaturedBusinessRole } from "../constants";
import { hasRole } from "../roles";
import type { FeaturedBusiness } from "../types";

type Business = Pick<FeaturedBusiness, "roles"> | null | undefined;

export const FeaturedBusinessUtils = {
  isCertified: (business: Business): boolean => hasRole(business, FeaturedBusinessRole.CERTIFIED),
  isDisableAdCardLogo: (business: Business): boolean =>
    hasRole(business, FeaturedBusinessRole.DISABLE_AD_CARD_LOGO),
  /** In UTC. */
  getCreatedAtYear({ createdAt }: Pick<FeaturedBusiness, "createdAt">): number | null {
    const year = createdAt ? new Date(createdAt).getUTCFullYear() : Number.NaN;
    return Number.isNaN(year) ? null : year;
  },
};

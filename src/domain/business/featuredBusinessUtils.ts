import { FeaturedBusinessRole } from "../constants";
import type { FeaturedBusiness } from "../types";

type Business = Pick<FeaturedBusiness, "roles"> | null | undefined;

const hasRole = (business: Business, role: FeaturedBusinessRole): boolean =>
  business?.roles?.includes(role) ?? false;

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

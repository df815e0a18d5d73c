/*
 * Answers small questions about a business: role checks that also accept a missing business, and
 * the year it was created.
 */
import { parseToZonedDateTime } from "src/core";
import { FeaturedBusinessRole } from "../constants";
import { hasRole } from "../roles";
import type { FeaturedBusiness } from "../types";

type Business = Pick<FeaturedBusiness, "roles"> | null | undefined;

export const FeaturedBusinessUtils = {
  isCertified: (business: Business): boolean => hasRole(business, FeaturedBusinessRole.CERTIFIED),
  isDisableAdCardLogo: (business: Business): boolean =>
    hasRole(business, FeaturedBusinessRole.DISABLE_AD_CARD_LOGO),
  getCreatedAtYear({ createdAt }: Pick<FeaturedBusiness, "createdAt">): number | null {
    // An absent or empty createdAt takes the same NaN route as a year that can't be read, so one
    // check turns both into null.
    const year = createdAt ? parseToZonedDateTime(createdAt).getFullYear() : Number.NaN;
    return Number.isNaN(year) ? null : year;
  },
};

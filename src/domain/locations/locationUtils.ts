import { BRANDING } from "src/core";
import { LocationRole } from "../constants";
import { hasRole } from "../roles";
import type { Location } from "../types";

type Levelled = { level?: number } | null | undefined;

const levelOf = (location: Levelled): number => location?.level ?? 0;

export const LocationUtils = {
  isLocationCity: (location: Levelled): boolean => levelOf(location) === BRANDING.cityLevel,
  isLocationNeighborhoodOrDeeper: (location: Levelled): boolean => levelOf(location) > BRANDING.cityLevel,
  isCityOrDeeper: (location: Levelled): boolean => levelOf(location) >= BRANDING.cityLevel,

  isEligibleForDelivery: (location: Pick<Location, "roles"> | null | undefined): boolean =>
    hasRole(location, LocationRole.ALLOW_DELIVERY),

  /**
   * Whether the location is closed to a category, given with its ancestors.
   * One that is closed to any category is closed while none is chosen.
   */
  isDisabledLocationByCategory(
    categoryIDs: readonly number[],
    location: Pick<Location, "disabledCategoryIDs">,
  ): boolean {
    const disabledIDs = location.disabledCategoryIDs ?? [];
    return categoryIDs.length === 0
      ? disabledIDs.length > 0
      : disabledIDs.some((id) => categoryIDs.includes(id));
  },
};

import { BRANDING, LocationRefineAction, type Translator } from "src/core";
import { type Ad, type Location, type LocationReference, LocationUtils } from "src/domain";
import { SPECIAL_LOCATION_SLUGS } from "./constants";
import type { LocationRow } from "./types";

type NamedLocation = Pick<Location, "name" | "slug" | "level" | "hierarchy">;
type PathNode = Pick<LocationReference, "name"> & { level?: number; hierarchy?: LocationReference[] };

const isSpecial = ({ slug }: NamedLocation): boolean => SPECIAL_LOCATION_SLUGS.includes(slug);

const findCityName = (path: readonly PathNode[]): string | undefined =>
  path.find(({ level }) => level === BRANDING.cityLevel)?.name;

const joinNames = (...names: (string | null | undefined)[]): string => names.filter(Boolean).join(", ");

/** The name shown beside the location's own: its city, or what lies directly above it. */
export function getParentLocation(location: NamedLocation | null | undefined): string | null {
  const hierarchy = location?.hierarchy ?? [];
  if (hierarchy.length < 2) {
    return null;
  }
  const name = LocationUtils.isLocationNeighborhoodOrDeeper(location)
    ? findCityName(hierarchy)
    : hierarchy.at(-2)?.name;
  return name ?? null;
}

export function computeLocationDisplayName(location: NamedLocation | null | undefined): string | null {
  if (!location) {
    return null;
  }
  return isSpecial(location) ? location.name : joinNames(location.name, getParentLocation(location));
}

export const useShortLocationName = ({ name }: Pick<Location, "name">): string => name;

/** Names the end of a path that runs from the country down. */
export function useLocationNameFromLiteLocations(path: readonly PathNode[]): string {
  const last = path.at(-1);
  return LocationUtils.isLocationNeighborhoodOrDeeper(last)
    ? joinNames(last?.name, findCityName(path))
    : joinNames(last?.name, path.at(-2)?.name);
}

export function useLocationNameFromAd({ location }: Pick<Ad, "location">): string {
  return useLocationNameFromLiteLocations(location?.at(-1)?.hierarchy ?? location ?? []);
}

/** The text of a picker's row, its matched parts between "<em>" and "</em>". */
export function computeLocationHitName(
  location: LocationRow,
  action: LocationRefineAction,
  i18n: Translator,
): string {
  const name = location._highlightResult?.name?.[0]?.value || location.name;
  if (isSpecial(location)) {
    return name;
  }
  if (location.isSeeAllOption && action !== LocationRefineAction.REFINE_FOR_SELL_AND_GO_BACK) {
    return `<em>${i18n._("See Ads in All {name}", { name: location.name })}</em>`;
  }
  return joinNames(name, getParentLocation(location));
}

import { LocationRefineAction, type Translator } from "src/core";
import {
  type Ad,
  findCityName,
  getParentLocation,
  isNamedWithoutParent,
  joinLocationNames,
  type Location,
  type LocationReference,
  LocationUtils,
} from "src/domain";
import type { LocationRow } from "./types";

export { computeLocationDisplayName, getParentLocation } from "src/domain";

type PathNode = Pick<LocationReference, "name"> & { level?: number; hierarchy?: LocationReference[] };

export const useShortLocationName = ({ name }: Pick<Location, "name">): string => name;

/** Names the end of a path that runs from the country down. */
export function useLocationNameFromLiteLocations(path: readonly PathNode[]): string {
  const last = path.at(-1);
  return LocationUtils.isLocationNeighborhoodOrDeeper(last)
    ? joinLocationNames(last?.name, findCityName(path))
    : joinLocationNames(last?.name, path.at(-2)?.name);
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
  if (isNamedWithoutParent(location)) {
    return name;
  }
  if (location.isSeeAllOption && action !== LocationRefineAction.REFINE_FOR_SELL_AND_GO_BACK) {
    return `<em>${i18n._("See Ads in All {name}", { name: location.name })}</em>`;
  }
  return joinLocationNames(name, getParentLocation(location));
}

import { useMemo } from "react";
import { LocationRefineAction, type Translator, useI18n, useSelector } from "src/core";
import { type Coordinates, isAbroad, type Location } from "src/domain";
import { FALLBACK_COORDINATES, LocationErrorCode } from "./constants";
import { computeLocationHitName } from "./names";
import {
  selectClosestLocation,
  selectClosestLocationCoordinates,
  selectCurrentLocationName,
  selectDefaultLocation,
  selectIsLoadingLocation,
  selectIsPermissionError,
  selectIsPositionApproximate,
  selectIsServiceConfigured,
  selectIsServiceEnabled,
  selectIsUnknownPermissionState,
  selectLastRecentLocation,
  selectLocationError,
  selectPopularLocations,
  selectPromotedLocations,
  selectRecentLocations,
} from "./selectors";
import type { LocationRow } from "./types";

export const useDefaultLocation = () => useSelector(selectDefaultLocation);
export const useDefaultCoordinates = (): Coordinates =>
  useDefaultLocation()?.geography ?? FALLBACK_COORDINATES;

export const usePopularLocations = () => useSelector(selectPopularLocations);
export const useRecentLocations = () => useSelector(selectRecentLocations);
export const useLastRecentLocation = () => useSelector(selectLastRecentLocation);

/** The explore page shows ads of the country, so the place abroad isn't offered for it. */
export function useFilteredPromotedLocations(action: LocationRefineAction): readonly Location[] {
  const locations = useSelector(selectPromotedLocations);
  return useMemo(
    () =>
      action === LocationRefineAction.REFINE_AND_GO_TO_EXPLORE
        ? locations.filter((location) => !isAbroad(location))
        : locations,
    [action, locations],
  );
}

/** The name of the location that is searched, or of the default one. */
export const useLocationName = () => useSelector(selectCurrentLocationName);

export const useLocationHitName = (location: LocationRow, action: LocationRefineAction): string =>
  computeLocationHitName(location, action, useI18n());

export const useIsLocationServiceEnabled = () => useSelector(selectIsServiceEnabled);
export const useIsLocationLoading = () => useSelector(selectIsLoadingLocation);
export const useIsServiceConfigured = () => useSelector(selectIsServiceConfigured);
export const useLocationError = () => useSelector(selectLocationError);
export const useIsUnknownPermissionState = () => useSelector(selectIsUnknownPermissionState);
export const useIsPermissionError = () => useSelector(selectIsPermissionError);
export const useClosestLocation = () => useSelector(selectClosestLocation);
export const useIsPositionApproximate = () => useSelector(selectIsPositionApproximate);
export const useClosestLocationCoordinates = () => useSelector(selectClosestLocationCoordinates);

function describeError(error: number | null, i18n: Translator): string | undefined {
  switch (error) {
    case null:
      return "";
    case LocationErrorCode.LOCATION_UNKNOWN:
      return i18n._("Location unknown");
    case LocationErrorCode.LOCATION_PERMISSION_DENIED:
      return i18n._("Location permission denied");
    case LocationErrorCode.NETWORK_ERROR:
      return i18n._("Network error");
    case LocationErrorCode.LOCATION_TIMEOUT:
      return i18n._("Location request was taking too long");
    case LocationErrorCode.LOCATION_REQUEST_CANCELLED:
      return i18n._("Location request was cancelled");
    default:
      return undefined;
  }
}

/** Nothing for an error that only the device understands. */
export const useErrorMessage = (): string | undefined => describeError(useLocationError(), useI18n());

import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, FilterValues, Resource } from "src/core";
import type { Location } from "src/domain";
import { system } from "src/platform/system";
import { getFilterCollection, type SearchRootState } from "src/search/engine";
import { AuthorizationStatusCode, LocationErrorCode } from "./constants";
import { computeLocationDisplayName } from "./names";
import { toLocation } from "./toLocation";
import type { LocationServiceRootState } from "./types";

const selectDefaultLocations = createResourceSelector(Resource.DEFAULT_LOCATION, EMPTY_ARRAY);

/** Stands in wherever no location has been chosen. */
export const selectDefaultLocation = (state: object): Location | null =>
  selectDefaultLocations(state)[0] ?? null;

export const selectPopularLocations = createResourceSelector(Resource.POPULAR_LOCATIONS, EMPTY_ARRAY);
export const selectPromotedLocations = createResourceSelector(Resource.PROMOTED_LOCATIONS, EMPTY_ARRAY);
export const selectRecentLocations = createResourceSelector(Resource.RECENT_LOCATIONS, EMPTY_ARRAY);
export const selectLastRecentLocation = createSelector(
  [selectRecentLocations],
  ([newest]): Location | undefined => newest && toLocation(newest),
);

export const selectCurrentLocationName = (state: SearchRootState): string | null =>
  computeLocationDisplayName(
    getFilterCollection(state).getFilterValue<Location | null>(FilterValues.location) ??
      selectDefaultLocation(state),
  );

const selectService = (state: LocationServiceRootState) => state.locationService;

export const selectIsServiceEnabled = (state: LocationServiceRootState) =>
  selectService(state).isLocationServiceEnabled;
export const selectIsLoadingLocation = (state: LocationServiceRootState) => selectService(state).isLoading;
export const selectIsServiceConfigured = (state: LocationServiceRootState) =>
  selectService(state).isServiceConfigured;
export const selectLocationError = (state: LocationServiceRootState) => selectService(state).error;

const {
  IOS_AUTHORIZATION_STATUS_NOT_DETERMINED,
  IOS_AUTHORIZATION_STATUS_RESTRICTED,
  AUTHORIZATION_STATUS_DENIED,
} = AuthorizationStatusCode;

export const selectIsUnknownPermissionState = (state: LocationServiceRootState): boolean =>
  selectService(state).authorizationStatus === IOS_AUTHORIZATION_STATUS_NOT_DETERMINED;

export function selectIsPermissionError(state: LocationServiceRootState): boolean {
  const { authorizationStatus, error } = selectService(state);
  const isDenied = authorizationStatus === AUTHORIZATION_STATUS_DENIED;
  return system.isIOS
    ? isDenied || authorizationStatus === IOS_AUTHORIZATION_STATUS_RESTRICTED
    : isDenied && error === LocationErrorCode.LOCATION_PERMISSION_DENIED;
}

export const selectClosestLocation = (state: LocationServiceRootState) =>
  selectService(state).closestLocationNode.location;
export const selectIsPositionApproximate = (state: LocationServiceRootState) =>
  selectService(state).closestLocationNode.isApproximate === true;
export const selectClosestLocationCoordinates = (state: LocationServiceRootState) =>
  selectService(state).closestLocationNode.coordinates;

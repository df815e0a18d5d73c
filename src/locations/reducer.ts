import type { UnknownAction } from "redux";
import { createResourceReducer } from "src/api";
import { Resource } from "src/core";
import { type LocationServiceAction, LocationServiceActions } from "./actions";
import { AuthorizationStatusCode } from "./constants";
import type { LocationServiceState } from "./types";

export const defaultLocationReducer = createResourceReducer(Resource.DEFAULT_LOCATION).reducer;
export const popularLocationsReducer = createResourceReducer(Resource.POPULAR_LOCATIONS).reducer;
export const promotedLocationsReducer = createResourceReducer(Resource.PROMOTED_LOCATIONS).reducer;
export const recentLocationsReducer = createResourceReducer(Resource.RECENT_LOCATIONS).reducer;

export const defaultState: LocationServiceState = Object.freeze({
  closestLocationNode: { location: null, coordinates: null },
  error: null,
  isLoading: false,
  isServiceConfigured: false,
  isLocationServiceEnabled: true,
  authorizationStatus: AuthorizationStatusCode.IOS_AUTHORIZATION_STATUS_NOT_DETERMINED,
});

export function locationServiceReducer(
  state: LocationServiceState = defaultState,
  anyAction: UnknownAction,
): LocationServiceState {
  const action = anyAction as LocationServiceAction;
  switch (action.type) {
    case LocationServiceActions.SET_LOCATION:
      return { ...state, closestLocationNode: action.closestLocationNode, error: null, isLoading: false };
    case LocationServiceActions.SET_ERROR:
      return { ...state, error: action.error, isLoading: false };
    case LocationServiceActions.SET_IS_LOADING_LOCATION:
      return { ...state, isLoading: action.isLoading };
    case LocationServiceActions.SET_PROVIDER_CHANGE:
      return { ...state, isLocationServiceEnabled: action.enabled, authorizationStatus: action.status };
    case LocationServiceActions.SET_SERVICE_CONFIGURED:
      return { ...state, isServiceConfigured: action.isConfigured };
    default:
      return state;
  }
}

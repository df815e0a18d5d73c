import { actionsOfResource } from "src/api";
import { type LocationRefineAction, Resource } from "src/core";
import { trackEventAction } from "src/tracking/actions";
import { EventName } from "src/tracking/constants";
import type { AuthorizationStatusCode } from "./constants";
import type { ClosestLocationNode, TrackingParameters } from "./types";

export const DefaultLocationActions = actionsOfResource(Resource.DEFAULT_LOCATION);
export const PopularLocationsActions = actionsOfResource(Resource.POPULAR_LOCATIONS);
export const PromotedLocationsActions = actionsOfResource(Resource.PROMOTED_LOCATIONS);
export const RecentLocationsActions = actionsOfResource(Resource.RECENT_LOCATIONS);

export const LocationServiceActions = {
  SET_LOCATION: "LOCATION_SERVICE/SET_LOCATION",
  SET_ERROR: "LOCATION_SERVICE/SET_ERROR",
  SET_IS_LOADING_LOCATION: "LOCATION_SERVICE/SET_IS_LOADING_LOCATION",
  SET_PROVIDER_CHANGE: "LOCATION_SERVICE/SET_PROVIDER_CHANGE",
  SET_SERVICE_CONFIGURED: "LOCATION_SERVICE/SET_SERVICE_CONFIGURED",
  UPDATE_LOCATION: "LOCATION_SERVICE/UPDATE_LOCATION",
} as const;

export const setLocationAction = (closestLocationNode: ClosestLocationNode) => ({
  type: LocationServiceActions.SET_LOCATION,
  closestLocationNode,
});

export const setErrorAction = (error: number) => ({ type: LocationServiceActions.SET_ERROR, error });

export const setIsLoadingLocation = (isLoading: boolean) => ({
  type: LocationServiceActions.SET_IS_LOADING_LOCATION,
  isLoading,
});

export const setProviderChange = (enabled: boolean, status: AuthorizationStatusCode) => ({
  type: LocationServiceActions.SET_PROVIDER_CHANGE,
  enabled,
  status,
});

export const setServiceConfigured = (isConfigured: boolean) => ({
  type: LocationServiceActions.SET_SERVICE_CONFIGURED,
  isConfigured,
});

/** Asks where the device is, and hands the closest location on as the refinement. */
export const updateLocationCoordinates = (
  skipFetchingLocationNode: boolean,
  refinementAction: LocationRefineAction | null = null,
  trackingParameters: TrackingParameters | null = null,
) => ({
  type: LocationServiceActions.UPDATE_LOCATION,
  skipFetchingLocationNode,
  refinementAction,
  trackingParameters,
});

export type UpdateLocationAction = ReturnType<typeof updateLocationCoordinates>;

export type LocationServiceAction =
  | ReturnType<typeof setLocationAction>
  | ReturnType<typeof setErrorAction>
  | ReturnType<typeof setIsLoadingLocation>
  | ReturnType<typeof setProviderChange>
  | ReturnType<typeof setServiceConfigured>;

/** Tells the tracking that people let the app find their location. */
export const trackCurrentLocation = (parameters: TrackingParameters) =>
  trackEventAction({ event: EventName.LOCATION_CURRENT_CLICK, parameters });

import type { LocationRefineAction, Resource, RootState } from "src/core";
import type { Coordinates, Location } from "src/domain";
import type { MainRoutes } from "src/navigation/constants";
import type { EventParameters } from "src/tracking/types";
import type { AuthorizationStatusCode } from "./constants";

/** A location as a row of a list. */
export interface LocationRow extends Location {
  /** Stands for the location with all that lies below it. */
  isSeeAllOption?: boolean;
  /** Ads of the current search in it. */
  count?: number;
  /** The name with the matched parts between "<em>" and "</em>", on a hit of a text search. */
  _highlightResult?: { name?: { value: string }[] };
}

/** Where the device was last, and the location closest to it. */
export interface ClosestLocationNode {
  location: Location | null;
  coordinates: Coordinates | null;
  /** Whoever allows no exact position is somewhere around it. */
  isApproximate?: boolean;
}

export interface LocationServiceState {
  closestLocationNode: ClosestLocationNode;
  /** One of the error codes, or a code of the device's own. */
  error: number | null;
  isLoading: boolean;
  isServiceConfigured: boolean;
  /** Whether the device's location services are on. */
  isLocationServiceEnabled: boolean;
  authorizationStatus: AuthorizationStatusCode;
}

export type LocationServiceRootState = Pick<RootState, "locationService">;

export type TrackingParameters = EventParameters;

declare module "src/core/state/types" {
  interface RootState {
    locationService: LocationServiceState;
  }
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.DEFAULT_LOCATION]: { data: readonly Location[] };
    [Resource.POPULAR_LOCATIONS]: { data: readonly Location[] };
    [Resource.PROMOTED_LOCATIONS]: {
      data: readonly Location[];
      params: { locationSlugs: readonly string[] };
    };
    [Resource.RECENT_LOCATIONS]: { data: readonly Location[] };
  }
}

/** A pick in a location picker; its type says who asked for the place. */
export type RefineLocationAction = {
  type: LocationRefineAction;
  /** Null when no place lies near the device. */
  location: LocationRow | null;
  /** Where the device is, when the place was found by that. */
  closestLocationCoordinates: Coordinates | null;
  trackingParameters: TrackingParameters | null;
};

interface LocationsFilterParams {
  refineAction: LocationRefineAction;
  /** What the search box holds at first. */
  defaultValue?: string | null;
  trackingParams?: TrackingParameters | null;
  /** With these two the screen lists the children of one place. */
  parentName?: string;
  locations?: readonly LocationRow[];
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.LOCATIONS_FILTER]: LocationsFilterParams;
  }
}

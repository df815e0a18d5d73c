import type { Coordinates, Location } from "src/domain";
import type { EventParameters } from "src/tracking/types";
import type { AuthorizationStatusCode } from "./constants";

/** A location as a row of a list. */
export interface LocationRow extends Location {
  /** Stands for the location with all that lies below it. */
  isSeeAllOption?: boolean;
  /** The name with the matched parts between "<em>" and "</em>", on a hit of a text search. */
  _highlightResult?: { name?: { value: string }[] };
}

/** Where the device was last, and the location closest to it. */
export interface ClosestLocationNode {
  location: Location | null;
  coordinates: Coordinates | null;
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

export interface LocationServiceRootState {
  locationService: LocationServiceState;
}

export type TrackingParameters = EventParameters;

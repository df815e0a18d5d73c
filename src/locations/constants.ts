import type { Coordinates } from "src/domain";

/** Where maps centre while the default location is unknown. */
export const FALLBACK_COORDINATES: Coordinates = Object.freeze({ lng: 73.084488, lat: 33.738045 });

export const MAX_RECENT_LOCATIONS = 5;

/** Why the device's position is unknown. */
export const LocationErrorCode = {
  LOCATION_UNKNOWN: 0,
  LOCATION_PERMISSION_DENIED: 1,
  NETWORK_ERROR: 2,
  LOCATION_TIMEOUT: 408,
  LOCATION_REQUEST_CANCELLED: 499,
} as const;
export type LocationErrorCode = (typeof LocationErrorCode)[keyof typeof LocationErrorCode];

export const AuthorizationStatusCode = {
  IOS_AUTHORIZATION_STATUS_NOT_DETERMINED: 0,
  IOS_AUTHORIZATION_STATUS_RESTRICTED: 1,
  AUTHORIZATION_STATUS_DENIED: 2,
  AUTHORIZATION_STATUS_ALWAYS: 3,
  IOS_AUTHORIZATION_STATUS_WHEN_IN_USE: 4,
} as const;
export type AuthorizationStatusCode = (typeof AuthorizationStatusCode)[keyof typeof AuthorizationStatusCode];

export interface Coordinates {
  latitude: number;
  longitude: number;
  /** Metres by which it may be wrong. People can allow an approximate position only. */
  accuracy?: number | null;
}

/** 0 not asked yet, 1 restricted, 2 denied, 3 always allowed, 4 allowed while in use. */
export type AuthorizationStatus = 0 | 1 | 2 | 3 | 4;

export interface ProviderChange {
  /** Whether the device's location services are on. */
  enabled: boolean;
  status: AuthorizationStatus;
}

interface PositionConfiguration {
  /** Metres. */
  distanceFilter: number;
  desiredAccuracy: "high" | "low";
}

interface PositionRequest {
  samples: number;
  /** Milliseconds; 0 refuses a position from the cache. */
  maximumAge: number;
}

/** Positions on builds with Google's services. */
export interface PositionService {
  /** From here on provider changes are reported, the present state first. */
  ready(configuration: PositionConfiguration): Promise<void>;
  onProviderChange(listener: (change: ProviderChange) => void): () => void;
  /** 0 unknown, 1 permission denied, 2 network, 408 took too long, 499 cancelled. */
  onError(listener: (code: number) => void): () => void;
  /** One fresh position. Rejects with a `DeviceError` of the codes above, at the latest after 15 seconds. */
  getCurrentPosition(request: PositionRequest): Promise<Coordinates>;
  isProviderEnabled(): Promise<boolean>;
  /** Offers to switch location services on when they are off. Declined: a `DeviceError` of the code "ERR00". */
  enableProvider(request: { interval: number; fastestInterval: number }): Promise<void>;
}

export const PROVIDER_PROMPT_DECLINED = "ERR00";

export interface FusedRequest {
  priority: number;
  numUpdates: number;
  /** Milliseconds. */
  interval: number;
  fastestInterval: number;
  expirationTime: number;
  smallestDisplacement: number;
  maxWaitTime: number;
  needAddress: boolean;
}

interface FusedSettings {
  isHMSLocationPresent: boolean;
  isHMSLocationUsable: boolean;
  isNetworkLocationUsable: boolean;
  isLocationUsable: boolean;
  isGnssUsable: boolean;
  isGpsUsable: boolean;
}

/** Positions on builds with Huawei's services. */
export interface FusedPositionService {
  /** Shows the settings dialog when location services are off. */
  checkSettings(request: FusedRequest): Promise<FusedSettings | null>;
  requestUpdates(request: FusedRequest): Promise<void>;
  onLocations(listener: (locations: readonly Coordinates[]) => void): () => void;
}

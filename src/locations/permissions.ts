import { ErrorTracker } from "src/core";
import { type PermissionStatus, permissions } from "src/platform/permissions";
import { PROVIDER_PROMPT_DECLINED, position } from "src/platform/position";
import { system } from "src/platform/system";

/** Asking again is of no use; iOS also leaves a limited permission as it is. */
const isFinal = (status: PermissionStatus): boolean =>
  status === "unavailable" || status === "blocked" || (system.isIOS && status === "limited");

/** Whether the app may know where the device is; asks when it can still be asked. */
export async function checkOrRequestLocationPermissions(): Promise<boolean> {
  try {
    const status = await permissions.check("location");
    return (
      status === "granted" || (!isFinal(status) && (await permissions.request("location")) === "granted")
    );
  } catch (error) {
    ErrorTracker.captureException(error);
    return false;
  }
}

const isDeclined = (error: unknown): boolean =>
  error instanceof Error && "code" in error && error.code === PROVIDER_PROMPT_DECLINED;

/** Whether location services are on; Android phones offer to switch them on. */
export async function checkAndRequestLocationProviderEnabled(): Promise<boolean> {
  if (system.isIOS) {
    return position.isProviderEnabled().catch(() => false);
  }
  try {
    await position.enableProvider({ interval: 10_000, fastestInterval: 5_000 });
    return true;
  } catch (error) {
    if (!isDeclined(error)) {
      ErrorTracker.captureException(error);
    }
    return false;
  }
}

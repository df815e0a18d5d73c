import { ErrorTracker } from "src/core";
import { PROVIDER_PROMPT_DECLINED, position } from "src/platform/position";
import { system } from "src/platform/system";
import { checkOrRequest } from "./checks";

/** Whether the app may know where the device is. */
export const checkOrRequestLocationPermissions = () => checkOrRequest("location");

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

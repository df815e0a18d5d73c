import { appLifecycle } from "src/platform/appLifecycle";
import { layoutDirection } from "src/platform/layoutDirection";
import { Storage, StorageKeys } from "../storage";
import { isRTLLanguage } from "./languages";

const RESTART_DELAY = 200;

/** Sets the direction that the language is written in and tells whether it changes. It shows from the next start on. */
export function ensureRTL(language: string): boolean {
  const isRTL = isRTLLanguage(language);
  const changes = isRTL !== layoutDirection.isRTL;
  layoutDirection.allowRTL(isRTL);
  layoutDirection.forceRTL(isRTL);
  return changes;
}

/**
 * Restarts the app when it is laid out against its language, and tells whether it does. Some devices keep their direction
 * whatever the app asks for: so there is one restart for each language, and then the app goes on as it is.
 */
export async function restartInDirectionOf(language: string): Promise<boolean> {
  if (!ensureRTL(language)) {
    void Storage.removeItem(StorageKeys.TURNED_FOR);
    return false;
  }
  const hasTried = (await Storage.getData(StorageKeys.TURNED_FOR)) === language;
  if (hasTried || !(await Storage.storeData(StorageKeys.TURNED_FOR, language))) {
    return false;
  }
  restartApp();
  return true;
}

export function restartApp(): void {
  setTimeout(() => appLifecycle.restart(), RESTART_DELAY);
}

import { appLifecycle } from "src/platform/appLifecycle";
import { layoutDirection } from "src/platform/layoutDirection";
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

export function restartApp(): void {
  setTimeout(() => appLifecycle.restart(), RESTART_DELAY);
}

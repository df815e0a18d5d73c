import { KordaAPI } from "src/api";
import { syncTime } from "src/core";
import { beginAhead } from "src/platform/ahead";
import { loadFonts } from "src/theme/fonts";

/** Asks for what the start will wait for, while the app's own code still loads. */
export function beginStart(language: string): void {
  beginAhead("time", syncTime);
  beginAhead("flags", () => new KordaAPI({ language }).remoteConfig());
  beginAhead("fonts", loadFonts);
}

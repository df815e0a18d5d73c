import { KordaAPI } from "src/api";
import { Resource, syncTime } from "src/core";
import { beginAhead } from "src/platform/ahead";
import { loadFonts } from "src/theme/fonts";

/** Asks for what the start will wait for, while the app's own code still loads. */
export function beginStart(language: string): void {
  const api = new KordaAPI({ language });
  beginAhead("time", syncTime);
  beginAhead(Resource.REMOTE_CONFIG, () => api.resource(Resource.REMOTE_CONFIG));
  beginAhead("fonts", loadFonts);
}

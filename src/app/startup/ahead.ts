import { KordaAPI } from "src/api";
import { hydrateStoreKey, Resource, Storage, syncTime } from "src/core";
import { createAhead } from "src/platform/ahead";
import { loadFonts } from "src/theme/fonts";

export const time = createAhead(syncTime);
export const fonts = createAhead(loadFonts);

const catalogue = [Resource.CATEGORIES, Resource.CATEGORY_FIELDS, Resource.EXCHANGE_RATE];

/** Asks for what the start will wait for, while the app's own code still loads. */
export async function beginStart(language: string): Promise<void> {
  const api = new KordaAPI({ language });
  time.begin();
  api.askAhead(Resource.REMOTE_CONFIG);
  fonts.begin();
  // The smallest of the copies tells whether an earlier start has left any.
  if (!(await Storage.getData(hydrateStoreKey(Resource.EXCHANGE_RATE)))) {
    catalogue.forEach((key) => void api.askAhead(key));
  }
}

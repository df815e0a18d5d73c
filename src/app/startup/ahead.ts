import { KordaAPI } from "src/api";
import { hydrateStoreKey, Resource, Storage, syncTime } from "src/core";
import { beginAhead } from "src/platform/ahead";
import { loadFonts } from "src/theme/fonts";

const catalogue = [Resource.CATEGORIES, Resource.CATEGORY_FIELDS, Resource.EXCHANGE_RATE];

/** Asks for what the start will wait for, while the app's own code still loads. */
export async function beginStart(language: string): Promise<void> {
  const api = new KordaAPI({ language });
  const ask = (key: Resource) => beginAhead(api.buildURL(key), () => api.resource(key));
  beginAhead("time", syncTime);
  ask(Resource.REMOTE_CONFIG);
  beginAhead("fonts", loadFonts);
  // The smallest of the copies tells whether an earlier start has left any.
  if (!(await Storage.getData(hydrateStoreKey(Resource.EXCHANGE_RATE)))) {
    catalogue.forEach(ask);
  }
}

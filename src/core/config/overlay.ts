import {
  BRANDING,
  Keycloak,
  KORDA_API,
  NexilConfigs,
  PLAUDO_API,
  SEARCH_INSTANCE,
  TOLVIK_API,
} from "./records";
import { readSetting } from "./settings";

const OVERLAID = {
  BRANDING,
  KORDA_API,
  Keycloak,
  PLAUDO_API,
  TOLVIK_API,
  SEARCH_INSTANCE,
  NexilConfigs,
} as const;

type SettingsSection = keyof typeof OVERLAID;

/** What the remote configuration may change, section by section. */
export type RemoteSettings = { readonly [Section in SettingsSection]?: Partial<(typeof OVERLAID)[Section]> };

const isSection = (name: string): name is SettingsSection => Object.hasOwn(OVERLAID, name);

/** Lays the fields of the given sections over the records of the same names, one level deep. */
export function overlaySettings(settings: RemoteSettings): void {
  // A fallback address that start-up had to switch to is known to work; the settings' own one is not.
  const fallback = KORDA_API.url === readSetting("KORDA_API_URL") ? null : KORDA_API.url;
  for (const [name, section] of Object.entries(settings)) {
    if (isSection(name) && typeof section === "object") {
      Object.assign(OVERLAID[name], section);
    }
  }
  KORDA_API.url = fallback ?? KORDA_API.url;
}

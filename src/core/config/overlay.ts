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

const kindOf = (value: unknown) =>
  Array.isArray(value) ? "list" : value === null ? "nothing" : typeof value;

/** What the build knows is not replaced by nothing, or by something of another type. */
const fitsOver = (own: unknown, given: unknown): boolean =>
  own === undefined || own === null || (kindOf(given) === kindOf(own) && given !== "");

/** Lays the fields of the given sections over the records of the same names, one level deep. */
export function overlaySettings(settings: RemoteSettings): void {
  // A fallback address that start-up had to switch to is known to work; the settings' own one is not.
  const fallback = KORDA_API.url === readSetting("KORDA_API_URL") ? null : KORDA_API.url;
  for (const [name, section] of Object.entries(settings)) {
    if (isSection(name) && section) {
      const record = OVERLAID[name] as Record<string, unknown>;
      const fitting = Object.entries(section).filter(([field, value]) => fitsOver(record[field], value));
      Object.assign(record, Object.fromEntries(fitting));
    }
  }
  KORDA_API.url = fallback ?? KORDA_API.url;
}

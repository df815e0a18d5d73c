import { DEFAULT_ORIGIN } from "src/platform/release";
import type { SettingName } from "./settings";

type Environment = Partial<Record<SettingName | "ORIGIN", string>>;

const PREFIX = "EXPO_PUBLIC_";

function readEnvironment(): Environment {
  const variables: Record<string, unknown> = import.meta.env ?? {};
  return Object.fromEntries(
    Object.entries(variables)
      .filter(([name]) => name.startsWith(PREFIX))
      .map(([name, value]) => [name.slice(PREFIX.length), String(value)]),
  );
}

/** What the build overrides. */
export const environment = readEnvironment();

export const origin =
  environment.ORIGIN ?? (typeof location === "undefined" ? DEFAULT_ORIGIN : location.origin);

import { SANDBOX_SETTINGS } from "../../src/core/config/sandboxSettings.ts";

type Environment = Readonly<Record<string, string | undefined>>;

/** What every release must be told. */
export const RELEASE_SETTINGS = ["ORIGIN", ...Object.keys(SANDBOX_SETTINGS)].map(
  (name) => `EXPO_PUBLIC_${name}`,
);

/** What the native projects need besides: Google's services files and the keys of its maps. */
export const PHONE_SETTINGS = [
  "GOOGLE_SERVICES_ANDROID",
  "GOOGLE_SERVICES_IOS",
  "GOOGLE_MAPS_KEY_ANDROID",
  "GOOGLE_MAPS_KEY_IOS",
];

/** A release may do without crash reports and without further hosts. */
const MAY_BE_EMPTY = /(SENTRY_DSN|FURTHER_LINK_HOSTS)$/;

export const isAddress = (name: string) => /(ORIGIN|URLS?|DSN)$/.test(name);

function readAddresses(name: string, value: string): unknown[] {
  if (!name.endsWith("URLS")) {
    return [value];
  }
  try {
    return [JSON.parse(value)].flat();
  } catch {
    return [null];
  }
}

const isSecure = (address: unknown) =>
  typeof address === "string" && /^(https:\/\/|\{origin\})/.test(address);

function findFault(name: string, value: string | undefined): string[] {
  if (!value) {
    return value === "" && MAY_BE_EMPTY.test(name) ? [] : [`${name} is missing`];
  }
  if (name.endsWith("KIVO_HOST")) {
    return /^[\w-]+(\.[\w-]+)+$/.test(value) ? [] : [`${name} must be a host name`];
  }
  return isAddress(name) && !readAddresses(name, value).every(isSecure) ? [`${name} must be https`] : [];
}

/** Whether this is a build for the real services. Throws when such a build lacks a setting, or has an unsafe one. */
export function checkRelease(
  further: readonly string[] = [],
  environment: Environment = process.env,
): boolean {
  if (environment.EXPO_PUBLIC_RELEASE !== "true") {
    return false;
  }
  const faults = [...RELEASE_SETTINGS, ...further].flatMap((name) => findFault(name, environment[name]));
  for (const name of ["PLAIN_HTTP", "EXPO_PUBLIC_IS_E2E"]) {
    if (environment[name] === "true") {
      faults.push(`${name} must not be set`);
    }
  }
  if (faults.length > 0) {
    throw new Error(`This release cannot be built:\n  ${faults.join("\n  ")}`);
  }
  return true;
}

import { FORMS, type Form, FURTHER_FORMS, SERVICE_FORMS } from "./forms.ts";

type Environment = Readonly<Record<string, string | undefined>>;

const PREFIX = "EXPO_PUBLIC_";

/** What the native projects need besides: Google's services files and the keys of its maps. */
export const PHONE_SETTINGS = [
  "GOOGLE_SERVICES_ANDROID",
  "GOOGLE_SERVICES_IOS",
  "GOOGLE_MAPS_KEY_ANDROID",
  "GOOGLE_MAPS_KEY_IOS",
];

/** A release may do without crash reports and without further hosts. */
const MAY_BE_EMPTY = ["SENTRY_DSN", "FURTHER_LINK_HOSTS"];

/** They take the session's cookies, or set one that the others ask for. */
const WITH_COOKIES = ["CANONICAL_URL", "KORDA_API_URL", "KORDA_API_FALLBACK_URLS", "TOLVIK_API_URL"];

const misfit = (name: string, { wanted, sample }: Form) =>
  `${PREFIX}${name} must be ${wanted}, such as ${sample}`;

function findMisfits(environment: Environment): string[] {
  const read = (name: string) => environment[PREFIX + name];
  const asked = Object.entries(FORMS).flatMap(([name, form]) => {
    const value = read(name);
    if (value === "" && MAY_BE_EMPTY.includes(name)) {
      return [];
    }
    if (!value) {
      return [`${PREFIX}${name} is missing: ${form.wanted}, such as ${form.sample}`];
    }
    return form.fits(value) ? [] : [misfit(name, form)];
  });
  const further = Object.entries({ ...FURTHER_FORMS, ...SERVICE_FORMS }).flatMap(([name, form]) => {
    const value = read(name);
    return !value || form.fits(value) ? [] : [misfit(name, form)];
  });
  return [...asked, ...further];
}

/** The hosts that the session's cookies would not reach. Reads settings that have their form. */
function findUncovered(environment: Environment): string[] {
  const domain = environment[`${PREFIX}COOKIE_DOMAIN`] ?? "";
  const addresses = WITH_COOKIES.flatMap((name): string[] => {
    const value = environment[PREFIX + name] ?? "";
    return value.startsWith("[") ? JSON.parse(value) : [value];
  });
  const hosts = new Set(addresses.map((address) => new URL(address).hostname));
  return [...hosts]
    .filter((host) => !`.${host}`.endsWith(domain))
    .map(
      (host) =>
        `${PREFIX}COOKIE_DOMAIN does not cover ${host}: nobody could sign in there. These need a domain in common: ${WITH_COOKIES.join(", ")}`,
    );
}

/** What this release does without, and by which missing setting. */
export const describeSilence = (environment: Environment): string[] =>
  Object.entries(SERVICE_FORMS).flatMap(([name, { silence }]) =>
    environment[PREFIX + name] ? [] : [`Without ${PREFIX}${name} ${silence}.`],
  );

/** Whether this is a build for the real services. Throws when such a build lacks a setting, or has one that can't work. */
export function checkRelease(
  further: readonly string[] = [],
  environment: Environment = process.env,
): boolean {
  if (environment.EXPO_PUBLIC_RELEASE !== "true") {
    return false;
  }
  const misfits = findMisfits(environment);
  const faults = [
    ...misfits,
    ...(misfits.length === 0 ? findUncovered(environment) : []),
    ...further.filter((name) => !environment[name]).map((name) => `${name} is missing`),
    ...["PLAIN_HTTP", `${PREFIX}IS_E2E`]
      .filter((name) => environment[name] === "true")
      .map((name) => `${name} must not be set`),
  ];
  if (faults.length > 0) {
    throw new Error(`This release cannot be built:\n  ${faults.join("\n  ")}`);
  }
  return true;
}

import { FORMS, type Form, FURTHER_FORMS, SERVICE_FORMS } from "./forms.ts";

type Environment = Readonly<Record<string, string | undefined>>;
type Forms = Readonly<Record<string, Form>>;

const PREFIX = "EXPO_PUBLIC_";

/** A release may do without crash reports and without further hosts. */
const MAY_BE_EMPTY = [`${PREFIX}SENTRY_DSN`, `${PREFIX}FURTHER_LINK_HOSTS`];

/** They take the session's cookies, or set one that the others ask for. */
const WITH_COOKIES = ["CANONICAL_URL", "KORDA_API_URL", "KORDA_API_FALLBACK_URLS", "TOLVIK_API_URL"];

const withPrefix = (forms: Forms): Forms =>
  Object.fromEntries(Object.entries(forms).map(([name, form]) => [PREFIX + name, form]));

function findMisfits(environment: Environment, further: Forms): string[] {
  const asked = Object.entries({ ...withPrefix(FORMS), ...further }).filter(
    ([name]) => environment[name] !== "" || !MAY_BE_EMPTY.includes(name),
  );
  const changed = Object.entries(withPrefix(FURTHER_FORMS)).filter(
    ([name]) => environment[name] !== undefined,
  );
  const chosen = Object.entries(withPrefix(SERVICE_FORMS)).filter(([name]) => environment[name]);
  return [...asked, ...changed, ...chosen].flatMap(([name, { wanted, sample, fits }]) => {
    const value = environment[name];
    if (!value) {
      const note = MAY_BE_EMPTY.includes(name) ? " (it may be empty)" : "";
      return [`${name} is missing${note}: ${wanted}, such as ${sample}`];
    }
    return fits(value) ? [] : [`${name} must be ${wanted}, such as ${sample}`];
  });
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
export function checkRelease(further: Forms = {}, environment: Environment = process.env): boolean {
  if (environment.EXPO_PUBLIC_RELEASE !== "true") {
    return false;
  }
  const misfits = findMisfits(environment, further);
  const faults = [
    ...misfits,
    ...(misfits.length === 0 ? findUncovered(environment) : []),
    ...["PLAIN_HTTP", `${PREFIX}IS_E2E`]
      .filter((name) => environment[name] === "true")
      .map((name) => `${name} must not be set`),
  ];
  if (faults.length > 0) {
    throw new Error(`This release cannot be built:\n  ${faults.join("\n  ")}`);
  }
  return true;
}

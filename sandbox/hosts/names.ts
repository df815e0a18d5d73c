import { HOSTS, SITE } from "./rules.ts";

export const DOMAIN = "market.test";

/** The host of the service that answers the sandbox's path. */
export const hostOf = (path: string): string =>
  Object.entries(HOSTS).find(([, { paths }]) => paths.test(path))?.[0] ?? SITE;

export const addressOf = (host: string): string => `https://${host}.${DOMAIN}`;

import { BRANDING, LINK_HOSTS } from "src/core";

/** The edition's site without the label that its canonical address may have in front. */
export const SITE_HOST = new URL(BRANDING.canonicalUrl).hostname.replace(/^www\./, "");

/** The web host of the `Kivo` brand's edition site. */
export const KIVO_HOST = LINK_HOSTS.kivo;

/** Links to these open inside the app. */
export const ALLOWED_HOSTS: readonly string[] = Object.freeze([SITE_HOST, KIVO_HOST, ...LINK_HOSTS.further]);

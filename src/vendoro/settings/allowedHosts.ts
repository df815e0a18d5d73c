import { BRANDING } from "src/core";

/** The edition's site without the label that its canonical address may have in front. */
export const SITE_HOST = new URL(BRANDING.canonicalUrl).hostname.replace(/^www\./, "");

/** The web host of the `Kivo` brand's edition site. */
export const KIVO_HOST = "kivo.example";

/** Links to these open inside the app. ".*." in front admits every sub-domain, but not the domain itself. */
export const ALLOWED_HOSTS: readonly string[] = Object.freeze([
  KIVO_HOST,
  ".*.kivo-staging.example",
  // The help centre and the service that holds the contact forms.
  "vendoro-help.example",
  "vendoro-forms.example",
  ".*.vendoro-staging.example",
  SITE_HOST,
  "vendoro-e2e.example",
]);

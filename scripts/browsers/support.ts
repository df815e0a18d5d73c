import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { CompatData, Identifier, SimpleSupportStatement } from "@mdn/browser-compat-data";
import { oldestBrowsers } from "./oldest.ts";

type BrowserName = keyof typeof oldestBrowsers;

const { resolve } = createRequire(import.meta.url);

/** The reference of what each browser can do since when. */
export const knownFeatures: CompatData = JSON.parse(
  readFileSync(resolve("@mdn/browser-compat-data"), "utf8"),
);

const toNumber = (version: unknown) => Number.parseFloat(String(version).replace("≤", ""));

function isIn(browser: BrowserName, statement: SimpleSupportStatement): boolean {
  const oldest = Number(oldestBrowsers[browser]);
  const { version_added: added, version_removed: removed, prefix, flags } = statement;
  return (
    Boolean(added) &&
    !(prefix || flags) &&
    toNumber(added) <= oldest &&
    !(removed && toNumber(removed) <= oldest)
  );
}

export function isInOldestBrowsers(feature: Identifier | undefined): boolean {
  const support = feature?.__compat?.support;
  return (Object.keys(oldestBrowsers) as BrowserName[]).every((browser) => {
    const known = support?.[browser];
    return !known || [known].flat().some((statement) => isIn(browser, statement));
  });
}

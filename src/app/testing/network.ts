import {
  BRANDING,
  Keycloak,
  KORDA_API,
  LIVE_SCORES,
  NexilConfigs,
  PLAUDO_API,
  SEARCH_INSTANCE,
  TOLVIK_API,
} from "src/core";
import type { Cookie } from "src/platform/cookies";
import { fakeMethod } from "./fakeMethod";

/** No digit may follow: a sandbox's port can begin with the built-in one. */
const BUILT_IN_ORIGIN = new RegExp(`${BRANDING.canonicalUrl}(?!\\d)`);
/** Device services take their origin from the page, and there is none. */
const NO_ORIGIN = /^null(?=\/)/;
const RECORDS: readonly object[] = [
  BRANDING,
  Keycloak,
  KORDA_API,
  LIVE_SCORES,
  NexilConfigs,
  PLAUDO_API,
  SEARCH_INSTANCE,
  TOLVIK_API,
];
const BUILT_IN = RECORDS.map((record) => ({ ...record }));
const send = globalThis.fetch;

/** Points the app at this sandbox, and carries cookies to and fro as a device would. */
export function connect(origin: string, jar: Map<string, Cookie>): void {
  const redirect = (address: string) => address.replace(BUILT_IN_ORIGIN, origin).replace(NO_ORIGIN, origin);
  RECORDS.forEach((record, index) => {
    for (const [name, value] of Object.entries(BUILT_IN[index] ?? {})) {
      Object.assign(record, { [name]: typeof value === "string" ? redirect(value) : value });
    }
  });
  fakeMethod(globalThis, "fetch", async (address, init = {}) => {
    const headers = new Headers(init.headers);
    if (jar.size > 0 && !headers.has("cookie") && init.credentials !== "omit") {
      headers.set("cookie", [...jar.values()].map(({ name, value }) => `${name}=${value}`).join("; "));
    }
    const response = await send(redirect(String(address)), { ...init, headers });
    for (const line of response.headers.getSetCookie()) {
      const [, name = "", value = ""] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
      jar.set(name, { name, value });
    }
    return response;
  });
}

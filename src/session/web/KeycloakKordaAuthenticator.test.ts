import { Keycloak } from "src/core";
import { eventually } from "src/core/testing";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { emailPasswordGrant } from "../client";
import { createTestSession } from "../testing";
import { KeycloakKordaAuthenticator } from "./KeycloakKordaAuthenticator";

const site = Keycloak.url;
const cookies = new Map<string, string>();

let t: ReturnType<typeof createTestSession>;

/** The browser's cookies, which go with every request to the site. */
function keepCookies(): void {
  const send = globalThis.fetch;
  vi.stubGlobal("fetch", async (url: string, init: RequestInit = {}) => {
    const cookie = [...cookies].map(([name, value]) => `${name}=${value}`).join("; ");
    const response = await send(url, { ...init, headers: { ...(init.headers as object), cookie } });
    for (const line of response.headers.getSetCookie()) {
      const [, name = "", value = ""] = line.match(/^([^=]+)=([^;]*)/) ?? [];
      value === "" ? cookies.delete(name) : cookies.set(name, value);
    }
    return response;
  });
}

beforeEach(async () => {
  t = createTestSession();
  cookies.clear();
  keepCookies();
  const { accessToken, idToken, refreshToken } = await emailPasswordGrant(
    Keycloak,
    "rana.khoury@example.com",
    "Vendoro-1234",
  );
  cookies.set("kc_access_token", accessToken);
  cookies.set("kc_id_token", idToken);
  cookies.set("kc_refresh_token", refreshToken);
});

afterEach(() => vi.unstubAllGlobals());

const open = () => new KeycloakKordaAuthenticator(site, Keycloak.realm, Keycloak.clientID, site);

test("another page of the browser takes part in the site's session until it ends it", async () => {
  const page = open();
  expect(await page.init()).toBe(true);
  expect(page.accessToken).toBe(cookies.get("kc_access_token"));
  expect(t.countRequests("/token", "refresh_token")).toBe(0);

  await page.logout();
  await eventually(() => expect(cookies.has("kc_refresh_token")).toBe(false));
  expect(await open().init()).toBe(false);
});

test("old tokens are renewed, for the site too", async () => {
  const old = cookies.get("kc_access_token");
  cookies.delete("kc_access_token");
  const page = open();
  expect(await page.init()).toBe(true);
  expect(page.accessToken).not.toBe(old);
  expect(cookies.get("kc_access_token")).toBe(page.accessToken);
  expect(await open().init()).toBe(true);
  expect(t.countRequests("/token", "refresh_token")).toBe(1);
});

test("only pages of the same host may read the session", async () => {
  const ask = async (origin: string) => {
    const response = await fetch(`${site}/api/keycloak/session`, { headers: { origin } });
    return response.headers.get("access-control-allow-origin");
  };
  const neighbour = `http://${new URL(site).hostname}:1`;
  expect(await ask(neighbour)).toBe(neighbour);
  expect(await ask("https://elsewhere.example")).toBeNull();
});

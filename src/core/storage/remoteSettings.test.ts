import "src/platform/testing";
import { expect, it } from "vitest";
import { BRANDING, KORDA_API, SEARCH_INSTANCE } from "../config";
import { applyRemoteSettings } from "./remoteSettings";

it("overlays single fields, and keeps credentials out of the plain copy but not out of the next start", async () => {
  const before = { ...BRANDING };
  await applyRemoteSettings({
    BRANDING: { hitsPerPage: 7, countryCode: null as never, availableLanguages: "en" as never },
    KORDA_API: { basicAuthorization: "c2VjcmV0", timeout: 5 },
    SEARCH_INSTANCE: { elasticSearchCredentials: "user:secret" },
  });
  expect(BRANDING).toEqual({ ...before, hitsPerPage: 7 });
  expect(JSON.stringify({ ...localStorage, settings: localStorage.getItem("settings") })).not.toMatch(
    /secret|c2VjcmV0/,
  );

  KORDA_API.basicAuthorization = "build";
  SEARCH_INSTANCE.elasticSearchCredentials = "build";
  BRANDING.hitsPerPage = 23;
  await applyRemoteSettings(null);
  expect([BRANDING.hitsPerPage, KORDA_API.timeout, KORDA_API.basicAuthorization]).toEqual([7, 5, "c2VjcmV0"]);
  expect(SEARCH_INSTANCE.elasticSearchCredentials).toBe("user:secret");
});

it("lets a fallback address in force win over the settings' own", async () => {
  const own = KORDA_API.url;
  KORDA_API.url = "https://fallback.example";
  await applyRemoteSettings({ KORDA_API: { url: "https://unreachable.example" } });
  expect(KORDA_API.url).toBe("https://fallback.example");
  KORDA_API.url = own;
});

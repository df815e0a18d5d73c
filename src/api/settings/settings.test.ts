import { BRANDING } from "src/core";
import { expect, test } from "vitest";
import { getAuthRedirectURL } from "./authRedirectURL";
import { isAllowedHost } from "./isAllowedHost";

test.each([
  ["site.example", true],
  ["WWW.Site.example", true],
  ["evilsite.example", false],
  ["site.example.evil.test", false],
  ["staging.example", false],
  ["pr-7.staging.example", true],
  [".staging.example", false],
])("a link to %s opens in the app: %s", (host, expected) => {
  expect(isAllowedHost(host, ["site.example", ".*.staging.example"])).toBe(expected);
});

test("a sign-in provider sends people back to its own address, else to the site's", () => {
  const settings = { authRedirectURL: { huawei: "https://www.site.example/loginCallback" } };
  const fallback = `${BRANDING.canonicalUrl}/loginCallback`;
  expect(getAuthRedirectURL(settings, "huawei")).toBe("https://www.site.example/loginCallback");
  expect(getAuthRedirectURL(settings, "apple")).toBe(fallback);
  expect(getAuthRedirectURL(settings)).toBe(fallback);
});

import { expect, jest, test } from "@jest/globals";
import "src/platform/randomSource/index.native";
import { google } from "src/login/signInProviders";
import { httpFetch } from "src/platform/http";
import { system } from "src/platform/system";
import { consentPage } from "src/platform/webSignIn/consentPage";

jest.unmock("react-native/Libraries/Linking/Linking");
jest.mock("react-native/Libraries/Linking/NativeLinkingManager", () => ({
  __esModule: true,
  default: { addListener() {}, removeListeners() {} },
}));

/** What the person does on the page; answers the address that this leads to, or null when they leave. */
const mockVisit = jest.fn<(address: string) => Promise<string | null>>();

/**
 * iOS keeps the end of a provider's page to itself, and knows it by its scheme. On Android it opens the app by a link, which
 * every listener hears; a page in a task of its own stays there when it is left, and is shown again in place of the next one.
 */
jest.mock("expo-web-browser", () => {
  let task: string | null = null;
  require("./network").expo.modules.ExpoWebBrowser = {
    async openAuthSessionAsync(address: string, end: string) {
      const url = await mockVisit(address);
      return url?.startsWith(end.split(":")[0] ?? "") ? { type: "success", url } : { type: "cancel" };
    },
    async openBrowserAsync(address: string, { createTask = true } = {}) {
      const shown = (createTask && task) || address;
      task = createTask ? shown : null;
      mockVisit(shown).then((url) => {
        if (url) {
          task = null;
          require("react-native").DeviceEventEmitter.emit("url", { url });
        }
        require("./appState").tellAppState("active");
      });
      return { type: "opened" };
    },
  };
  return jest.requireActual<object>("expo-web-browser");
});

const onAndroid = system.isAndroid ? test : test.skip;

/** Agrees as somebody new; the sandbox's providers lead back to the app itself. */
async function agree(address: string): Promise<string | null> {
  const body = new URLSearchParams({ another: "1", name: "Nadia", email: "nadia@mail.example" }).toString();
  const headers = { "Content-Type": "application/x-www-form-urlencoded" };
  return (await httpFetch(address, { method: "POST", headers, body })).headers.get("location");
}

test("with Google, whose clients for websites give no token for a code", async () => {
  mockVisit.mockImplementation(agree);
  expect(await google.signIn()).toEqual({ user: { email: "nadia@mail.example", name: "Nadia" } });
  expect(mockVisit).toHaveBeenCalledWith(expect.stringContaining("prompt=select_account"));
});

onAndroid("a page that was left is not shown again by the next sign-in", async () => {
  mockVisit.mockResolvedValue(null);
  expect(await consentPage.open("https://provider.example/1")).toBeNull();
  await consentPage.open("https://provider.example/2");
  expect(mockVisit).toHaveBeenLastCalledWith("https://provider.example/2");
});

test("in a release, the site's page leads back to the sign-in alone, and is no link to follow", async () => {
  process.env.EXPO_PUBLIC_CANONICAL_URL = "https://www.market.example";
  jest.resetModules();
  const { DeviceEventEmitter } = require("react-native");
  const { consentPage } = require("src/platform/webSignIn/consentPage");
  const { links } = require("src/platform/links");
  const site = "https://www.market.example/loginCallback";
  expect(consentPage.redirectURL()).toBe(site);
  const end = system.isIOS ? "com.vendoro.app:/loginCallback?code=1" : `${site}#access_token=1`;
  mockVisit.mockResolvedValue(end);
  const follow = jest.fn();
  links.onOpen(follow);
  expect(await consentPage.open("https://provider.example")).toBe(end);
  expect(follow).not.toHaveBeenCalled();
  DeviceEventEmitter.emit("url", { url: "app-ridezuzad://myads" });
  expect(follow).toHaveBeenCalledWith("app-ridezuzad://myads");
});

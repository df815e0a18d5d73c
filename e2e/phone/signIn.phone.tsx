import { expect, jest, test } from "@jest/globals";
import { DeviceEventEmitter } from "react-native";
import { links } from "src/platform/links";
import { consentPage } from "src/platform/webSignIn/consentPage";

jest.unmock("react-native/Libraries/Linking/Linking");
jest.mock("react-native/Libraries/Linking/NativeLinkingManager", () => ({
  __esModule: true,
  default: { addListener() {}, removeListeners() {} },
}));

/** iOS keeps the end of a provider's page to itself. On Android it opens the app by a link, which every listener hears. */
jest.mock("expo-web-browser", () => {
  const end = { url: "com.vendoro.app:/loginCallback?code=1&state=2" };
  require("./network").expo.modules.ExpoWebBrowser = {
    openAuthSessionAsync: async () => ({ type: "success", ...end }),
    async openBrowserAsync() {
      setTimeout(() => require("react-native").DeviceEventEmitter.emit("url", end), 10);
      return { type: "opened" };
    },
  };
  return jest.requireActual<object>("expo-web-browser");
});

test("the end of a provider's sign-in page is an answer to the sign-in alone, and no link to follow", async () => {
  const follow = jest.fn();
  links.onOpen(follow);
  expect(await consentPage.open("https://provider.example")).toMatch(/code=1&state=2$/);
  expect(follow).not.toHaveBeenCalled();
  DeviceEventEmitter.emit("url", { url: "app-ridezuzad://myads" });
  expect(follow).toHaveBeenCalledWith("app-ridezuzad://myads");
});

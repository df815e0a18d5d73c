import { expect, jest, test } from "@jest/globals";
import { expo } from "./network";

const mockLink = "app-ridezuzad://myads";

jest.mock("react-native/Libraries/Linking/Linking", () => ({
  __esModule: true,
  // The system names the link that started the app for as long as the app runs, over restarts as well.
  default: { getInitialURL: async () => mockLink, addEventListener: () => ({ remove() {} }) },
}));

async function start(run: () => Promise<void>): Promise<void> {
  await jest.isolateModulesAsync(run);
}

test("the link that started the app is followed once, and not again after a restart", async () => {
  const restarted = new Promise((resolve) => Object.assign(expo, { reloadAppAsync: resolve }));
  await start(async () => {
    const { links } = require("src/platform/links");
    expect(await links.getInitialURL()).toBe(mockLink);
    expect(await links.getInitialURL()).toBeNull();
    require("src/platform/appLifecycle").appLifecycle.restart();
    await restarted;
  });
  await start(async () => expect(await require("src/platform/links").links.getInitialURL()).toBeNull());
  await start(async () => expect(await require("src/platform/links").links.getInitialURL()).toBe(mockLink));
});

test("a start in Arabic compares no texts, which takes Android a collator each", async () => {
  const compare = jest.spyOn(String.prototype, "localeCompare");
  await start(async () => {
    jest.doMock("src/platform/layoutDirection", () => ({ layoutDirection: { isRTL: true } }));
    const { Countries } = require("src/generic/countries/countries");
    expect(Countries[0].name.ar).toBe("آيسلندا");
  });
  expect(compare).not.toHaveBeenCalled();
});

import { expect, jest, test } from "@jest/globals";
import app from "../../app.json";
import { expo } from "./network";

/** What a phone that speaks Arabic keeps over restarts, with the rule by which both systems read it. */
const mockPhone = { allows: true, forces: false, restarts: 0 };

jest.mock("react-native/Libraries/ReactNative/NativeI18nManager", () => ({
  __esModule: true,
  default: {
    getConstants: () => ({ isRTL: mockPhone.forces || mockPhone.allows, doLeftAndRightSwapInRTL: true }),
    allowRTL(allowed: boolean) {
      mockPhone.allows = allowed;
    },
    forceRTL(forced: boolean) {
      mockPhone.forces = forced;
    },
  },
}));
Object.assign(expo, { reloadAppAsync: async () => void mockPhone.restarts++ });

/** The localization module turns the app at each start, where the project's settings name a direction. */
function startLocalization(supportsRTL?: boolean): void {
  if (supportsRTL !== undefined) {
    Object.assign(mockPhone, { allows: supportsRTL, forces: supportsRTL });
  }
}

const [, localization] = app.expo.plugins.find(([name]) => name === "expo-localization") ?? [];

/** Answers the direction in which the app stays, after this many starts at most. */
async function startUntilSettled(language: string, settings: { supportsRTL?: boolean }): Promise<boolean> {
  for (let start = 0; start < 5; start++) {
    startLocalization(settings.supportsRTL);
    const { restarts } = mockPhone;
    let isRTL = false;
    await jest.isolateModulesAsync(async () => {
      isRTL = require("src/platform/layoutDirection").layoutDirection.isRTL;
      await require("src/core").restartInDirectionOf(language);
      await new Promise((resolve) => setTimeout(resolve, 300));
    });
    if (mockPhone.restarts === restarts) {
      return isRTL;
    }
  }
  throw new Error("The app restarts for ever");
}

test("an app whose language runs against the phone's restarts once, and never again", async () => {
  expect(await startUntilSettled("en", Object(localization))).toBe(false);
  expect(mockPhone.restarts).toBe(1);
  expect(await startUntilSettled("en", Object(localization))).toBe(false);
  expect(await startUntilSettled("ar", Object(localization))).toBe(true);
  expect(mockPhone.restarts).toBe(2);
});

test("a direction that something else sets at each start does not keep the app from starting", async () => {
  expect(await startUntilSettled("en", { supportsRTL: true })).toBe(true);
  expect(await startUntilSettled("en", { supportsRTL: true })).toBe(true);
  expect(mockPhone.restarts).toBe(3);
});

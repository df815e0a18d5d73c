import "src/platform/testing";
import { appLifecycle } from "src/platform/appLifecycle";
import { layoutDirection } from "src/platform/layoutDirection";
import { storage } from "src/platform/storage";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Resource } from "../constants";
import { ErrorTracker } from "../errors";
import { hydrateStoreKey, Storage, StorageKeys } from "../storage";
import { i18n } from "./i18n";
import { setLanguage } from "./useSetLanguage";

const categories = hydrateStoreKey(Resource.CATEGORIES);

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  vi.spyOn(appLifecycle, "restart").mockReturnValue();
  vi.spyOn(layoutDirection, "forceRTL");
  i18n.language = "en";
  await Storage.storeData(categories, ["Cars"]);
  await Storage.storeData(StorageKeys.IN_APP_REVIEW, { shown: 1 });
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it("stores the language, drops copies in the old one, turns the layout and restarts once", async () => {
  await setLanguage("ar");
  expect(await Storage.getData(StorageKeys.LANGUAGE)).toBe("ar");
  expect(await Storage.getData(categories)).toBeNull();
  expect(await Storage.getData(StorageKeys.IN_APP_REVIEW)).toEqual({ shown: 1 });
  expect(layoutDirection.forceRTL).toHaveBeenLastCalledWith(true);
  expect(i18n.language).toBe("en");
  expect(appLifecycle.restart).not.toHaveBeenCalled();
  vi.advanceTimersByTime(200);
  expect(appLifecycle.restart).toHaveBeenCalledOnce();
});

it("does nothing for the active language", async () => {
  await setLanguage("en");
  vi.runAllTimers();
  expect(await Storage.getData(categories)).toEqual(["Cars"]);
  expect(appLifecycle.restart).not.toHaveBeenCalled();
});

it("stays in its language on a full device, and says so", async () => {
  vi.spyOn(ErrorTracker, "captureException").mockReturnValue();
  vi.spyOn(storage, "setItem").mockRejectedValueOnce(new Error("The disk is full"));
  expect(await setLanguage("ar")).toBe(false);
  vi.runAllTimers();
  expect(await Storage.getData(categories)).toEqual(["Cars"]);
  expect(appLifecycle.restart).not.toHaveBeenCalled();
});

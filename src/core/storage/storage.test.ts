import "src/platform/testing";
import { type Cookie, cookies } from "src/platform/cookies";
import { PRESENCE_CANCELLED_MESSAGE, secureStore } from "src/platform/secureStore";
import { storage } from "src/platform/storage";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { LoginErrorCode } from "../errors/errors";
import { ErrorTracker } from "../errors/errorTracker";
import { Cookies, CredentialsStorage, SecureStorage, Storage } from "./index";
import {
  computeDraftAdKey,
  computeLastLocationsSearchesKey,
  computeLastSearchesKey,
  computeLastSearchKey,
  computeLocalHiddenAdsKey,
  hydrateResource,
  hydrateStoreKey,
} from "./keys";

beforeEach(() => {
  localStorage.clear();
  vi.spyOn(ErrorTracker, "captureException").mockReturnValue();
});

afterEach(() => {
  vi.restoreAllMocks();
});

it("builds the keys that devices hold", () => {
  expect([
    computeLastSearchKey("en"),
    computeDraftAdKey(42, "ar"),
    computeLastLocationsSearchesKey("en"),
    computeLastLocationsSearchesKey("ar"),
    computeLastSearchesKey(),
    computeLocalHiddenAdsKey(),
    computeLocalHiddenAdsKey(""),
    hydrateStoreKey("categories"),
    hydrateResource("categories").type,
  ]).toEqual([
    "lastSearchParams-v4-en",
    "draftAd-ar-42",
    "lastLocationSearches",
    "lastLocationSearches-ar",
    "lastSearches-v2",
    "localHiddenAds-anonymous",
    "localHiddenAds-",
    "categories-hydrate-v3",
    "CATEGORIES/HYDRATE",
  ]);
});

describe("Storage", () => {
  it("yields null for what is missing or unreadable, and reports the latter", async () => {
    expect(await Storage.getData("nothing")).toBeNull();
    expect(ErrorTracker.captureException).not.toHaveBeenCalled();
    await storage.setItem("broken", "{");
    expect(await Storage.getData("broken")).toBeNull();
    expect(ErrorTracker.captureException).toHaveBeenCalledOnce();
  });

  it.each<[string, unknown, string[], string[]]>([
    ["starts a list", null, ["a"], ["a"]],
    ["replaces what is no list", { a: 1 }, ["a"], ["a"]],
    [
      "puts new items first and drops the oldest",
      ["x", "y", "z"],
      ["a", "b", "c"],
      ["a", "b", "c", "x", "y"],
    ],
  ])("%s", async (_, stored, items, expected) => {
    await Storage.storeData("list", stored);
    await Storage.appendData("list", items);
    expect(await Storage.getData("list")).toEqual(expected);
  });

  it("appends after the transform, and stores nothing but lists", async () => {
    await Storage.storeData("list", ["b", "a"]);
    await Storage.appendData("list", ["a"], (all) => [...new Set(all)], 2);
    expect(await Storage.getData("list")).toEqual(["a", "b"]);
    await Storage.appendData("list", { a: 1 } as unknown as string[]);
    expect(await Storage.getData("list")).toEqual(["a", "b"]);
    expect(ErrorTracker.captureException).toHaveBeenCalledWith(
      expect.objectContaining({ message: 'Data must be array. Received {"a":1}' }),
    );
  });
});

describe("SecureStorage", () => {
  it("takes over a token that an earlier version kept in the clear", async () => {
    await storage.setItem("accessToken", '"old"');
    expect(await SecureStorage.getSensitiveData("accessToken")).toBe("old");
    expect(await storage.getItem("accessToken")).toBeNull();
    await SecureStorage.storeSensitiveData("accessToken", "new");
    expect(await storage.getItem("accessToken")).toBeNull();
    expect(await SecureStorage.getSensitiveData("accessToken")).toBe("new");
    expect(await SecureStorage.resetSensitiveData("accessToken")).toBe(true);
    expect(await SecureStorage.getSensitiveData("accessToken")).toBeNull();
  });

  it("passes over a secure store that never answers", async () => {
    vi.useFakeTimers();
    vi.spyOn(secureStore, "get").mockReturnValue(new Promise(() => {}));
    const reading = SecureStorage.getSensitiveData("accessToken");
    await vi.runAllTimersAsync();
    vi.useRealTimers();
    expect(await reading).toBeNull();
  });

  it("forgets the secured text even when the plain storage fails", async () => {
    await SecureStorage.storeSensitiveData("accessToken", "secret");
    vi.spyOn(storage, "removeItem").mockRejectedValueOnce(new Error("The disk is full"));
    expect(await SecureStorage.resetSensitiveData("accessToken")).toBe(true);
    expect(await secureStore.get("accessToken")).toBeNull();
    expect(ErrorTracker.captureException).toHaveBeenCalledOnce();
  });
});

describe("CredentialsStorage", () => {
  it("tells a dismissed prompt from a failure", async () => {
    const get = vi.spyOn(secureStore, "get");
    get.mockRejectedValueOnce(new Error(PRESENCE_CANCELLED_MESSAGE));
    await expect(CredentialsStorage.getCredentials("7")).rejects.toMatchObject({
      code: LoginErrorCode.CANCELED,
    });
    get.mockRejectedValueOnce(new Error("code: 7, msg: Too many attempts"));
    expect(await CredentialsStorage.getCredentials("7")).toBeNull();
  });
});

describe("Cookies", () => {
  it("clears the named cookies and keeps the address's others with their attributes", async () => {
    let jar: Record<string, Cookie> = {};
    vi.spyOn(cookies, "get").mockImplementation(async () => ({ ...jar }));
    vi.spyOn(cookies, "clearAll").mockImplementation(async () => {
      jar = {};
    });
    const set = vi.spyOn(cookies, "set").mockImplementation(async (_, { name, value }) => {
      // As older web views of Android answer.
      jar[name] = { name, value, domain: null as never };
    });
    const site = "https://site.example";
    await Cookies.set(site, "session", "1");
    await Cookies.set(site, "choice", "2", { domain: ".site.example" });
    await Cookies.clear(site, ["session"]);
    expect(Object.keys(jar)).toEqual(["choice"]);
    expect(set).toHaveBeenLastCalledWith(site, { name: "choice", value: "2", domain: ".site.example" });
    expect(await Cookies.get(site, "session")).toBeUndefined();
  });
});

/*
 * Runs KordaAPI against a sandbox marketplace in three stages that share its data: reads of each
 * listed resource in both languages, then the scripted changes, then two calls that must be
 * refused. Before any test runs, the API's prototypes are patched to note which methods get
 * called. The last test compares that record with the full list of methods, so it holds only after
 * the others have run in the same session.
 */
import { ErrorTracker, i18n, type Resource } from "src/core";
import { afterAll, expect, test, vi } from "vitest";
import "src/platform/testing";
import { KordaClient } from "./client";
import { KordaAPI } from "./KordaAPI";
import { api, changes } from "./testing/changes";
import { ARABIC, type Load, loads } from "./testing/loads";
import { BUYER, load, NOBODY, ofUser, SELLER, sandbox, signIn } from "./testing/people";

afterAll(() => sandbox.close());

const report = vi.spyOn(ErrorTracker, "captureException");

/** Follows "results.0.title" through a value. */
const at = (value: unknown, path: string): unknown =>
  path.split(".").reduce((inner, name) => (inner as Record<string, unknown> | null)?.[name], value);

const called = new Set<string>();
const helpers = ["constructor", "resource", "createResource", "run", "getCatalogue", "getDeliveredListings"];
const operations: string[] = [];
// Climbs from KordaAPI to the layer just below KordaClient. Patching prototypes rather than an
// instance also covers the api object already built in the changes module.
for (let layer = KordaAPI.prototype; layer !== KordaClient.prototype; layer = Object.getPrototypeOf(layer)) {
  for (const name of Object.getOwnPropertyNames(layer).filter((one) => !helpers.includes(one))) {
    operations.push(name);
    const operation = Reflect.get(layer, name);
    Reflect.set(layer, name, function record(this: KordaAPI, ...args: unknown[]) {
      called.add(name);
      return operation.apply(this, args);
    });
  }
}

test.each(Object.entries(loads) as [Resource, Load][])(
  "%s is stored in both languages",
  async (key, { who, params, transformer, texts = [], values = [] }) => {
    await signIn(who);
    const [english, arabic] = [
      await load("en", key, params?.(), transformer),
      await load("ar", key, params?.(), transformer),
    ];
    // Pairing the value with its path makes a failed comparison name the path.
    for (const path of texts) {
      expect([path, at(english, path)]).toEqual([path, expect.not.stringMatching(ARABIC)]);
      expect([path, at(arabic, path)]).toEqual([path, expect.stringMatching(ARABIC)]);
    }
    for (const path of values) {
      // Only null and undefined count as absent, so 0, false or an empty list passes.
      expect([path, at(english, path) ?? null]).not.toEqual([path, null]);
      expect([path, at(arabic, path) ?? null]).not.toEqual([path, null]);
    }
    // No entry was left out.
    expect(report.mock.calls).toEqual([]);
  },
);

test.each(changes)("%s", async (_, who, change) => {
  // A change may leave the language at Arabic, so each one starts again from English.
  i18n.language = "en";
  api.setLanguage("en");
  await signIn(who);
  await change();
});

test("somebody else's data stay closed", async () => {
  await signIn(BUYER);
  await expect(api.walletBalance(ofUser(SELLER))).rejects.toMatchObject({ name: "AppErrorAccessDenied" });
  await signIn(NOBODY);
  await expect(api.walletBalance(ofUser(SELLER))).rejects.toMatchObject({ name: "AppErrorAuthRequired" });
});

test("every operation has been called", () => {
  expect([...called].sort()).toEqual(operations.sort());
  expect(operations).not.toHaveLength(0);
});

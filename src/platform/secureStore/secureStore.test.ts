import { expect, test, vi } from "vitest";
import { controls } from "../browser/simulation.ts";
import { PRESENCE_CANCELLED_MESSAGE, secureStore } from "./index.ts";

const credentials = { username: "token", password: "s3cret-value" };

async function readDatabase(name: string): Promise<string> {
  const database = await new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(name);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
  const store = database.transaction("entries").objectStore("entries");
  const entries = await new Promise<{ content: ArrayBuffer }[]>((resolve) => {
    const request = store.getAll();
    request.onsuccess = () => resolve(request.result);
  });
  return entries.map((entry) => Buffer.from(entry.content).toString("latin1")).join();
}

test("keeps secrets by service, and never in the clear", async () => {
  await secureStore.set("accessToken", credentials);
  expect(await secureStore.get("accessToken")).toEqual(credentials);
  expect(await secureStore.get("refreshToken")).toBeNull();
  const stored = await readDatabase("device-secrets");
  expect(stored).not.toBe("");
  expect(stored).not.toContain(credentials.password);
});

test("a reset undoes the write that was started before it", async () => {
  const write = secureStore.set("idToken", credentials);
  expect(await secureStore.reset("idToken")).toBe(true);
  await write;
  expect(await secureStore.get("idToken")).toBeNull();
  expect(await secureStore.reset("idToken")).toBe(false);
});

test("an entry behind user presence needs the person, even when the reader does not ask for it", async () => {
  const presence = { promptTitle: "Authenticate to login" };
  await secureStore.set("42", credentials, presence);
  controls.answerPresence("cancel");
  await expect(secureStore.get("42", presence)).rejects.toThrow(PRESENCE_CANCELLED_MESSAGE);
  await expect(secureStore.get("42")).rejects.toThrow(PRESENCE_CANCELLED_MESSAGE);
  expect(await secureStore.get("unknown", presence)).toBeNull();
  controls.answerPresence("accept");
  expect(await secureStore.get("42", presence)).toEqual(credentials);
});

test("a release in a browser, which can't tell who is there, neither keeps nor gives what only one person may read", async () => {
  const presence = { promptTitle: "Authenticate to login" };
  await secureStore.set("43", credentials, presence);
  vi.resetModules();
  vi.doMock("./presence", () => import("./presence.release"));
  const { secureStore: released } = await import("./index.ts");
  expect(released.checksPresence).toBe(false);
  expect(await released.get("43")).toBeNull();
  await expect(released.set("44", credentials, presence)).rejects.toThrow();
  expect(await secureStore.get("44")).toBeNull();
  await released.set("accessToken", credentials);
  expect(await released.get("accessToken")).toEqual(credentials);
});

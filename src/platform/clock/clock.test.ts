import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createClock } from "./createClock.ts";

const DEVICE_TIME = Date.parse("2026-03-01T12:00:00Z");
const HOUR = 3_600_000;

beforeEach(() => vi.useFakeTimers({ now: DEVICE_TIME }));
afterEach(() => vi.useRealTimers());

function createStorage() {
  const held = new Map<string, string>();
  return {
    getItem: async (key: string) => held.get(key) ?? null,
    setItem: async (key: string, value: string) => void held.set(key, value),
  };
}
const silent = async () => Promise.reject(new TypeError("Network request failed"));

const answering = (offset: number) => async () =>
  new Response(null, { headers: { date: new Date(Date.now() + offset).toUTCString() } });

test("takes over the server's time, and keeps it when a later synchronisation fails", async () => {
  const fetchTime = vi.fn(answering(-HOUR));
  const clock = createClock(fetchTime, createStorage());
  await clock.syncTime("https://site.example");
  expect(Math.abs(clock.now() - (DEVICE_TIME - HOUR))).toBeLessThanOrEqual(500);
  const corrected = clock.now();

  fetchTime.mockRejectedValueOnce(new TypeError("Network request failed"));
  await clock.syncTime("https://site.example");
  fetchTime.mockResolvedValueOnce(new Response());
  await clock.syncTime("https://site.example");
  expect(clock.now()).toBe(corrected);
});

test("counts the time that an answer lay in a cache", async () => {
  const date = new Date(DEVICE_TIME - HOUR).toUTCString();
  const clock = createClock(
    async () => new Response(null, { headers: { date, age: "3600" } }),
    createStorage(),
  );
  await clock.syncTime("https://site.example");
  expect(clock.now()).toBe(DEVICE_TIME);
});

test("leaves a clock alone that is right within the second that the server tells", async () => {
  const clock = createClock(answering(300), createStorage());
  await clock.syncTime("https://site.example");
  expect(clock.now()).toBe(DEVICE_TIME);
});

test("gives up on a server that never answers", async () => {
  const clock = createClock(
    (_, init) => new Promise((_resolve, reject) => init?.signal?.addEventListener("abort", reject)),
    createStorage(),
  );
  const synchronisation = clock.syncTime("https://site.example");
  await vi.advanceTimersByTimeAsync(5_000);
  await synchronisation;
  expect(clock.now()).toBe(Date.now());
});

test("keeps its correction for a later start without an answer", async () => {
  const storage = createStorage();
  await createClock(answering(-40 * 24 * HOUR), storage).syncTime("https://site.example");
  const restarted = createClock(silent, storage);
  await restarted.syncTime("https://site.example");
  expect(Math.abs(restarted.now() - (DEVICE_TIME - 40 * 24 * HOUR))).toBeLessThanOrEqual(500);
});

test("learns from other answers only when it is clearly wrong", () => {
  const clock = createClock(silent, createStorage());
  clock.learnTime(DEVICE_TIME - 5_000);
  expect(clock.now()).toBe(DEVICE_TIME);
  clock.learnTime(DEVICE_TIME + HOUR);
  expect(clock.now()).toBe(DEVICE_TIME + HOUR);
});

import { runSaga } from "redux-saga";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import {
  getIsTrackingSessionActive,
  sessionTrackingMonitorSaga,
  TrackingSessionPresenceChannel,
} from "./presence";

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test("somebody is engaged after a minute in the foreground without a break", async () => {
  runSaga({}, sessionTrackingMonitorSaga);
  const after = async (state: string | null, milliseconds: number) => {
    if (state) {
      TrackingSessionPresenceChannel.put(state);
    }
    await vi.advanceTimersByTimeAsync(milliseconds);
    return getIsTrackingSessionActive();
  };
  expect(await after("active", 59_000)).toBe(false);
  expect(await after("active", 59_000)).toBe(false);
  expect(await after(null, 2_000)).toBe(true);
  expect(await after("background", 0)).toBe(false);
  expect(await after("active", 61_000)).toBe(true);
});

import type { Dispatch } from "redux";
import { runSaga } from "redux-saga";
import { type AppStateValue, appLifecycle } from "src/platform/appLifecycle";
import { expect, it, vi } from "vitest";
import { tick } from "../timers/countdown";
import { stopwatchReducer } from "../timers/stopwatch";
import { callThunk, createAppStateChannel } from "./sagas";

const context = { store: { dispatch: vi.fn(), getState: () => ({ count: 2 }) } };
const run = <Args extends unknown[], Result>(operation: (...args: Args) => Result, ...args: Args) =>
  runSaga({ context }, () => callThunk(operation, ...args)).toPromise();

it("runs a thunk that an operation returns, and nothing else", async () => {
  const read = (factor: number) => async (_dispatch: Dispatch, getState: () => unknown) =>
    (getState() as { count: number }).count * factor;
  expect(await run(read, 3)).toBe(6);
  expect(await run(async (text: string) => text, "plain")).toBe("plain");
  const oneParameter = (value: string) => value;
  expect(await run(() => oneParameter)).toBe(oneParameter);
});

it("emits each change of the app's state once", () => {
  let report: (state: AppStateValue) => void = () => undefined;
  const stop = vi.fn();
  vi.spyOn(appLifecycle, "currentState").mockReturnValue("active");
  vi.spyOn(appLifecycle, "onStateChange").mockImplementation((listener) => {
    report = listener;
    return stop;
  });
  const channel = createAppStateChannel();
  const taken: unknown[] = [];
  const states: AppStateValue[] = ["active", "background", "background", "active"];
  for (const state of states) {
    channel.take((value) => taken.push(value));
    report(state);
  }
  expect(taken).toEqual(["background", "active"]);
  channel.close();
  expect(stop).toHaveBeenCalledOnce();
});

it("counts down the time that has really passed", () => {
  const start = { isRunning: true, secondsLeft: 60, lastTick: 0 };
  expect(tick(start, 1010)).toEqual({ isRunning: true, secondsLeft: 59, lastTick: 1010 });
  expect(tick(start, 20_300).secondsLeft).toBe(40);
  expect(tick(start, 100).secondsLeft).toBe(59);
  expect(tick(start, 90_000)).toMatchObject({ isRunning: false, secondsLeft: 0 });
});

it("shows whole seconds and ends exactly", () => {
  const idle = { running: false, time: 0, startedAt: 0 };
  expect(stopwatchReducer(idle, { type: "STOP", now: 99 })).toBe(idle);
  const started = stopwatchReducer(idle, { type: "START", now: 100 });
  const shown = stopwatchReducer(started, { type: "INCREMENT_TIME" });
  expect([shown.time, stopwatchReducer(shown, { type: "STOP", now: 2600 }).time]).toEqual([1000, 2500]);
});

import { runSaga, stdChannel } from "redux-saga";
import { delay, fork } from "typed-redux-saga";
import { afterEach, expect, it, vi } from "vitest";
import { ErrorTracker } from "../errors";
import { watchDebounced, watchEvery, watchLatest, watchLeading, watchLeadingOfEach } from "./watchers";

interface Press {
  type: "press";
  name: string;
}

const debounced: typeof watchEvery = (source, worker) => watchDebounced(5, source, worker);

const leadingOfEach: typeof watchEvery = (source, worker) =>
  watchLeadingOfEach(source, (taken) => (taken as Press).name[0] ?? "", worker);

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  ["every", watchEvery, ["first", "second"]],
  ["latest", watchLatest, ["second"]],
  ["leading", watchLeading, ["first"]],
  ["leading of each", leadingOfEach, ["first", "second"]],
  ["debounced", debounced, ["second"]],
])("%s: reports what a worker's fork throws, and goes on", async (_name, watch, expected) => {
  vi.useFakeTimers();
  const report = vi.spyOn(ErrorTracker, "captureException");
  const done: string[] = [];
  function* work({ name }: Press) {
    yield* fork(function* () {
      yield* delay(10);
      if (name === "bad") {
        throw new Error("broken");
      }
      done.push(name);
    });
  }
  const channel = stdChannel<Press>();
  runSaga({ channel }, () => watch("press", work));
  // @ts-expect-error The worker does not take this action.
  watch("release", work);

  for (const names of [["bad"], ["first", "second"]]) {
    for (const name of names) {
      channel.put({ type: "press", name });
    }
    await vi.runAllTimersAsync();
  }
  expect(report).toHaveBeenCalledExactlyOnceWith(new Error("broken"), undefined);
  expect(done).toEqual(expected);
});

it("leading of each: ignores a thing's second press only", async () => {
  vi.useFakeTimers();
  const done: string[] = [];
  const channel = stdChannel<Press>();
  const work = function* ({ name }: Press) {
    yield* delay(10);
    done.push(name);
  };
  runSaga({ channel }, () => watchLeadingOfEach("press", ({ name }: Press) => name, work));
  for (const name of ["sofa", "sofa", "table"]) {
    channel.put({ type: "press", name });
  }
  await vi.runAllTimersAsync();
  channel.put({ type: "press", name: "sofa" });
  await vi.runAllTimersAsync();
  expect(done).toEqual(["sofa", "table", "sofa"]);
});

import { runSaga, stdChannel } from "redux-saga";
import { eventually } from "src/core/testing";
import { cancelled, delay } from "typed-redux-saga";
import { expect, it, vi } from "vitest";
import { takeMultiLatest } from "./takeMultiLatest";

it("lets the newest action of any listed type stop the work of the one before", async () => {
  const log: string[] = [];
  function* work({ type, id }: { type: string; id: number }) {
    try {
      log.push(`${type} ${id}`);
      yield* delay(20);
      log.push(`${id} done`);
    } finally {
      if (yield* cancelled()) {
        log.push(`${id} stopped`);
      }
    }
  }
  const channel = stdChannel();
  const after = vi.fn();
  const root = runSaga({ channel }, function* () {
    yield* takeMultiLatest(["refine", "open", "feed"], { refine: work, open: work });
    after();
  });
  expect(after).toHaveBeenCalled();
  for (const [id, type] of ["refine", "open", "feed", "refine", "other"].entries()) {
    channel.put({ type, id });
  }
  await eventually(() => expect(log).toContain("3 done"));
  root.cancel();
  expect(log).toEqual(["refine 0", "0 stopped", "open 1", "1 stopped", "refine 3", "3 done"]);
});

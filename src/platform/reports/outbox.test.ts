import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createOutbox } from "./outbox.ts";

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test("what could not be sent is sent later, in its order and once", async () => {
  const answers = [new Response(null, { status: 503 }), new TypeError("fetch failed")];
  const send = vi.fn(async (_items: readonly number[]) => {
    const answer = answers.shift() ?? new Response();
    if (answer instanceof Error) {
      throw answer;
    }
    return answer;
  });
  const outbox = createOutbox(send);
  outbox.add(1);
  outbox.add(2);
  await vi.advanceTimersByTimeAsync(500);
  outbox.add(3);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(send.mock.calls).toEqual([[[1, 2]], [[1, 2, 3]], [[1, 2, 3]]]);
});

test("a service that hangs keeps nobody from adding more", async () => {
  const send = vi.fn(() => new Promise<Response>(() => {}));
  const outbox = createOutbox(send);
  outbox.add(1);
  await vi.advanceTimersByTimeAsync(500);
  outbox.add(2);
  await vi.advanceTimersByTimeAsync(500);
  expect(send).toHaveBeenCalledOnce();
});

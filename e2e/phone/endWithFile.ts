import { afterAll } from "@jest/globals";

/*
 * The app never ends by itself. What its timers did once a file's modules are gone would fail the test that runs next in the same
 * process.
 */
const start = globalThis.setTimeout;
const running = new Set<ReturnType<typeof setTimeout>>();
let hasEnded = false;

globalThis.setTimeout = Object.assign((...given: Parameters<typeof start>) => {
  const timer = start(...given);
  running.add(timer);
  if (hasEnded) {
    clearTimeout(timer);
  }
  return timer;
}, start);

afterAll(() => {
  hasEnded = true;
  running.forEach(clearTimeout);
});

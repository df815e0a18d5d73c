import { expect, test } from "vitest";

// Node.js finds no browser version of the safe area's library.
const services = import.meta.glob<object>(["./*/index.{ts,tsx}", "!./safeArea/*"]);

test.each(Object.entries(services))("%s loads where there is no page", async (_, load) => {
  expect(Object.keys(await load())).not.toHaveLength(0);
});

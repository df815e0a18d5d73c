import { expect, test, vi } from "vitest";

const sizes = vi.hoisted(() => ({ areTaken: false }));
vi.mock("src/theme/dimensions", (original) => {
  sizes.areTaken = true;
  return original();
});

test("what a push runs behind the app leaves the sizes of the window to the screens, as there is none yet", async () => {
  await import("src/chat/backgroundReceipt");
  await import("../messaging/deviceRegistering");
  expect(sizes.areTaken).toBe(false);
});

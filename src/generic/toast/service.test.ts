import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { toastService } from "./service";

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const shownText = () => (toastService.getShown()?.isVisible ? toastService.getShown()?.record.text2 : null);

it("replaces the toast on screen and gives the new one its own time", () => {
  toastService.show({ type: "success", text2: "first", visibilityTime: 1500 });
  vi.advanceTimersByTime(1400);
  toastService.show({ type: "error", text2: "second", visibilityTime: 1500 });
  vi.advanceTimersByTime(1400);
  expect(shownText()).toBe("second");
  vi.advanceTimersByTime(200);
  expect(shownText()).toBeNull();
});

it("keeps a lasting toast until it is hidden, and shows one that follows at once", () => {
  toastService.show({ type: "info", text2: "Deactivating ad ...", autoHide: false });
  vi.advanceTimersByTime(60_000);
  expect(shownText()).toBe("Deactivating ad ...");
  toastService.hide();
  toastService.show({ type: "success", text2: "Done" });
  vi.advanceTimersByTime(1000);
  expect(shownText()).toBe("Done");
});

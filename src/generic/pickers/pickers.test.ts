import "src/platform/testing";
import { ErrorTracker } from "src/core";
import { expect, it, vi } from "vitest";
import { PickerErrorCode } from "./constants";
import { handlePickerError } from "./handlePickerError";
import { transformImageToPickerImage } from "./pickerImage";

const failure = (code?: string) => Object.assign(new Error("failed"), code ? { code } : {});

it.each([
  ["a handled failure", PickerErrorCode.NO_LIBRARY_PERMISSION, 1, 0],
  ["a change of mind", PickerErrorCode.PICKER_CANCELLED, 0, 0],
  ["any other failure", PickerErrorCode.CANNOT_SAVE_IMAGE, 0, 1],
  ["a failure without a code", undefined, 0, 1],
])("%s", (_name, code, handled, reported) => {
  const report = vi.spyOn(ErrorTracker, "captureException").mockReset();
  const handler = vi.fn();
  handlePickerError(failure(code), { [PickerErrorCode.NO_LIBRARY_PERMISSION]: handler });
  expect([handler.mock.calls.length, report.mock.calls.length]).toEqual([handled, reported]);
});

it("names each photo after its owner", () => {
  const picked = { path: "/cache/a.jpg", size: 9, width: 4, height: 3, filename: null };
  const [one, other] = [picked, picked].map(transformImageToPickerImage("u-1"));
  expect(one).toMatchObject({ url: "file:///cache/a.jpg", size: 9, width: 4, height: 3 });
  expect(one?.externalID).toMatch(/^u-1-[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]$/);
  expect(one?.externalID).not.toBe(other?.externalID);
});

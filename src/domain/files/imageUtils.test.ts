/*
 * Checks the aspect-ratio limit in both orientations, exactly at 21:9, just beyond it, and with a
 * zero or missing side.
 */
import { expect, it } from "vitest";
import { ImageUtils } from "./imageUtils";

it.each([
  [2100, 900, true],
  [900, 2100, true],
  [800, 600, true],
  [2200, 900, false],
  [0, 900, false],
  [900, undefined, false],
])("a photo of %s by %s is accepted: %s", (width, height, expected) => {
  expect(ImageUtils.isValidAspectRatio({ width, height }, 21 / 9)).toBe(expected);
});

import { expect, it } from "vitest";
import { computeDefaultIndex, computeMovingIndex, createGridSetup } from "./positions";
import { clampOffset, computeNextZoom, computeOffset } from "./zoom";

it.each([
  [undefined, 5, 0],
  [-2, 5, 0],
  [3, 5, 3],
  [5, 5, 4],
  [7, 5, 4],
])("a gallery told to start at %s of %s starts at %s", (firstItem, count, expected) => {
  expect(computeDefaultIndex(firstItem, count)).toBe(expected);
});

it.each([
  [0.4, null],
  [0.6, 1],
  [9.7, 10],
  [10.3, null],
  [10.6, 11],
])("at %s of its way a gallery points to %s", (progress, expected) => {
  expect(computeMovingIndex(progress)).toBe(expected);
});

it.each([
  [8, [1, 2, 1, 3], [1, 2, 1, 3, 1]],
  [4, [1, 2], [1, 2, 1]],
  [0, [1, 2], []],
])("%s photos in rows of %s", (count, pattern, sizes) => {
  const photos = Array.from({ length: count }, (_, index) => index);
  const groups = createGridSetup(photos, pattern);
  expect(groups.map(({ length }) => length)).toEqual(sizes);
  expect(groups.flat()).toEqual(photos);
});

it("zooms in steps around the tapped point and keeps the picture over the whole view", () => {
  const steps = [1, 2, 4].map(computeNextZoom);
  expect(steps).toEqual([2, 4, 1]);
  // 100 to the side of the middle: the point stays where it is.
  expect(computeOffset(0, 100, 1, 2, 400)).toBe(-100);
  expect(clampOffset(-500, 2, 400)).toBe(-200);
  expect(Math.abs(computeOffset(-200, 0, 2, 1, 400))).toBe(0);
});

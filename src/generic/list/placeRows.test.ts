import { describe, expect, it } from "vitest";
import { findRowsBetween, placeRows } from "./placeRows";

describe("placing rows", () => {
  const whole = (height: number) => ({ height, isHalf: false });
  const half = (height: number) => ({ height, isHalf: true });
  const placement = placeRows([whole(50), half(100), half(120), half(100), whole(250), whole(0), half(100)]);

  it("puts two halves on a line, and leaves a lone one its line", () => {
    expect(placement).toEqual({ tops: [0, 50, 50, 170, 270, 520, 520], height: 620 });
  });

  it.each([
    [-500, 10, 0, 1],
    [60, 100, 1, 3],
    [169, 271, 1, 5],
    [5000, 6000, 5, 7],
  ])("draws whole lines between %d and %d", (from, to, start, end) => {
    expect(findRowsBetween(placement, from, to)).toEqual({ start, end });
  });
});

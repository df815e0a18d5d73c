import { expect, it } from "vitest";
import { computeFrame } from "./placements";

const bounds = { x: 0, y: 0, width: 390, height: 844 };
const content = { width: 200, height: 100 };

it.each([
  ["stands under its anchor", "bottom", { x: 100, y: 300, width: 100, height: 40 }, { x: 50, y: 344 }],
  [
    "turns over where there is no room",
    "bottom",
    { x: 100, y: 780, width: 100, height: 40 },
    { x: 50, y: 676 },
  ],
  [
    "begins where its anchor begins",
    "bottom start",
    { x: 100, y: 300, width: 100, height: 40 },
    { x: 100, y: 344 },
  ],
  ["keeps off the edge", "bottom end", { x: 10, y: 300, width: 40, height: 40 }, { x: 8, y: 344 }],
  ["stands in the middle", "center", { x: 0, y: 0, width: 40, height: 40 }, { x: 95, y: 372 }],
] as const)("a popover %s", (_, placement, source, position) => {
  expect(computeFrame(placement, { source, content, bounds })).toEqual({ ...content, ...position });
});

it("leaves the place to a placement of the app's own", () => {
  const frame = { x: 1, y: 2, width: 3, height: 4 };
  const placement = { rawValue: "own", frame: () => frame };
  expect(computeFrame(placement, { source: bounds, content, bounds })).toBe(frame);
});

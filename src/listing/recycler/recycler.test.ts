import { ListViewTypes } from "src/core";
import { describe, expect, it } from "vitest";
import { assignSlots } from "./assignSlots";
import { findCellsBetween, placeCells } from "./placeCells";
import { computeCardStyle, getLayoutProvider } from "./sizes";

describe("placing cells", () => {
  const whole = (height: number) => ({ height, isHalf: false });
  const half = (height: number) => ({ height, isHalf: true });
  const placement = placeCells([whole(50), half(100), half(120), half(100), whole(250), whole(0), half(100)]);

  it("puts two halves on a line, and leaves a lone one its line", () => {
    expect(placement).toEqual({ tops: [0, 50, 50, 170, 270, 520, 520], height: 620 });
  });

  it.each([
    [-500, 10, 0, 1],
    [60, 100, 1, 3],
    [169, 271, 1, 5],
    [5000, 6000, 5, 7],
  ])("draws whole lines between %d and %d", (from, to, start, end) => {
    expect(findCellsBetween(placement, from, to)).toEqual({ start, end });
  });
});

describe("recycling", () => {
  const tenants = (...ids: string[]) => ids.map((id) => ({ id, kind: id.charAt(0) }));
  const keysAfter = (before: string[], after: string[]) =>
    assignSlots(assignSlots([], tenants(...before)), tenants(...after)).map(({ key }) => key);

  it.each([
    ["a row that comes takes the cell of one that left", ["a1", "a2", "a3"], ["a2", "a3", "a4"], [2, 3, 1]],
    ["but not that of one that stays further down", ["a2", "a3"], ["a1", "a2"], [2, 1]],
    ["nor that of another kind", ["b1", "a2"], ["a2", "a3"], [2, 3]],
    ["the same ad twice has two cells", ["a1"], ["a1", "a1"], [1, 2]],
  ])("%s", (_, before, after, keys) => {
    expect(keysAfter(before, after)).toEqual(keys);
  });
});

describe("cell sizes", () => {
  const config = {
    elementsConfig: { [ListViewTypes.LIST_HEADER]: { height: 0 }, [ListViewTypes.BANNER]: { height: 90 } },
  };

  it.each([
    ["SMALL_HORIZONTAL_CARD_ITEM", 0, 147],
    ["SMALL_HORIZONTAL_CARD_ITEM", 2, 157],
    ["GIANT_FULL_SCREEN_CARD", 0, 506.4],
    ["ELITE_ADS_SECTION_HEADER", 2, 50.2],
    ["LIST_HEADER", 0, 300],
    ["BANNER", 0, 90],
    ["FALLBACK_SLOTS_SEPARATOR", 3, 0],
  ] as const)("%s at font size %d", (name, fontSize, height) => {
    expect(
      getLayoutProvider({ current: [] }, config, fontSize).getCellSize(ListViewTypes[name]).height,
    ).toBeCloseTo(height);
  });

  it("keeps a card's style until the font size changes", () => {
    const type = ListViewTypes.MEDIUM_HORIZONTAL_CARD_ITEM;
    expect(computeCardStyle(type, 1)).toBe(computeCardStyle(type, 1));
    expect(computeCardStyle(type, 2).height).toBeCloseTo(computeCardStyle(type, 1).height + 6);
  });
});

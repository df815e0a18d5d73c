import { ListViewTypes } from "src/core";
import { describe, expect, it } from "vitest";
import { computeCardStyle, computeRowSize } from "./sizes";

describe("row sizes", () => {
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
    expect(computeRowSize(ListViewTypes[name], config, fontSize).height).toBeCloseTo(height);
  });

  it("keeps a card's style until the font size changes", () => {
    const type = ListViewTypes.MEDIUM_HORIZONTAL_CARD_ITEM;
    expect(computeCardStyle(type, 1)).toBe(computeCardStyle(type, 1));
    expect(computeCardStyle(type, 2).height).toBeCloseTo(computeCardStyle(type, 1).height + 6);
  });
});

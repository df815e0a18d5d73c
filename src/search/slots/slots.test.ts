/*
 * Checks the slot rules that come out for places of different depth, with and without coordinates.
 * The table compares page sizes, and the later tests turn filters into short texts, so that the
 * order of slots and of the filters within them is checked as well.
 */
import type { Location } from "src/domain";
import { newlyListedBasedOption, type SlotRules, type SortOption, SortOptionKey } from "src/search/engine";
import { describe, expect, it } from "vitest";
import { createPaidFirstWithFallbackSlottingConfig, createSearchSlottingConfig } from ".";

/**
 * Four nested places, one for each level. With the `cityLevel` of 2 below, level 3 is a
 * neighbourhood and level 2 the city itself.
 */
const HIERARCHY = [0, 1, 2, 3].map((level) => ({
  id: level,
  externalID: `${level}-x`,
  name: "",
  slug: "",
  level,
}));
const geography = { lat: 33.9, lng: 35.5 };

/**
 * Passing an empty object as `place` drops the default geography, which gives a place without
 * coordinates.
 */
const at = (level: number, place: Partial<Location> = { geography }): Location => ({
  ...(HIERARCHY[level] as Location),
  hierarchy: HIERARCHY.slice(0, level + 1),
  ...place,
});

const relevance: SortOption = { ...newlyListedBasedOption, key: SortOptionKey.MOST_RELEVANT };
const base = { indexName: "ads", cityLevel: 2 };

/** Each slot as text: "product=elite", "inside 5", "not location.externalID=3-x", … */
function describeSlots({ default: rule }: SlotRules): string[] {
  return (rule?.slots ?? []).map(({ filters = [] }) =>
    filters
      .map(({ type, attribute, value }) => {
        // Only circle values carry a radius; on the strings and arrays of the other filters this
        // reads undefined.
        const radius = (value as { radius?: number }).radius;
        if (radius !== undefined) {
          return `${type === "insideCircle" ? "inside" : "outside"} ${radius}`;
        }
        // An array value is joined with commas by the template, hence "featured,elite". The prefix
        // covers both kinds of exclusion filter.
        return `${type.startsWith("exclusion") ? "not " : ""}${attribute}=${value}`;
      })
      .join(", "),
  );
}

const create = (location: Location | undefined, sortOption: SortOption, fetchNearbyFeaturedAds?: boolean) =>
  createSearchSlottingConfig({
    ...base,
    searchParams: { location, sortOption },
    hitsPerSlot: [3, 8, 12],
    fetchNearbyFeaturedAds,
  });

describe("slots around a place", () => {
  // A size above zero belongs to a slot for the place itself, a zero to one around it. In the
  // first row 3 is for elite ads, 8 for featured ones with five near rings behind them, and 12 for
  // unpromoted ones; their nine zeros are five near rings, three wide ones and everything beyond
  // 500 km.
  it.each<[string, SlotRules, number[]]>([
    [
      "five rings around a neighbourhood",
      create(at(3), newlyListedBasedOption),
      [3, 8, ...Array(5).fill(0), 12, ...Array(9).fill(0)],
    ],
    ["one ring when relevance orders the ads", create(at(3), relevance), [3, 8, 0, 12, ...Array(5).fill(0)]],
    [
      "no featured ads of the surroundings",
      create(at(3), newlyListedBasedOption, false),
      [3, 8, 12, ...Array(9).fill(0)],
    ],
    ["a city", create(at(2), newlyListedBasedOption), [3, 8, 12, 0, 0, 0, 0]],
    ["a place without coordinates", create(at(3, {}), relevance), [3, 8, 0, 0, 0, 12, 0, 0, 0]],
    ["no place", create(undefined, relevance), [3, 8, 12]],
    [
      "paid ads around a neighbourhood",
      createPaidFirstWithFallbackSlottingConfig({
        ...base,
        searchParams: { location: at(3), sortOption: relevance },
        hitsPerSlot: [23],
      }),
      [23, ...Array(9).fill(0)],
    ],
  ])("share a page out: %s", (_, rules, sizes) => {
    expect(rules.default?.hitsPerSlot).toEqual(sizes);
    expect(rules.default?.slots).toHaveLength(sizes.length);
    // Exactly the slots with a share of their own are counted; those around the place are not.
    expect(rules.default?.slots.map(({ counted }) => counted)).toEqual(sizes.map((size) => size > 0));
  });

  it("widen the rings and leave the place itself out", () => {
    const product = "not product=featured,elite";
    expect(describeSlots(create(at(3), relevance))).toEqual([
      "product=elite, location.externalID=3-x",
      "product=featured, location.externalID=3-x",
      "product=featured, inside 50, not location.externalID=3-x",
      `${product}, location.externalID=3-x`,
      `${product}, inside 50, not location.externalID=3-x`,
      `${product}, inside 100, outside 50, not location.externalID=3-x`,
      `${product}, inside 250, outside 100, not location.externalID=3-x`,
      `${product}, inside 500, outside 250, not location.externalID=3-x`,
      `${product}, outside 500, not location.externalID=3-x`,
    ]);
    // Index 3 is the first slot after the place's own three. Its ring has no "outside" part,
    // because around a city the wide rings start at the centre.
    expect(describeSlots(create(at(2), relevance))[3]).toBe(
      `${product}, inside 100, not location.externalID=2-x`,
    );
  });

  it("climb the places that hold the chosen one when it has no coordinates", () => {
    const rules = createPaidFirstWithFallbackSlottingConfig({
      ...base,
      searchParams: { location: at(3, {}), sortOption: relevance },
      hitsPerSlot: [23],
    });
    // The nearest parent comes first, and each step leaves out the place below it, whose ads
    // earlier slots have already covered.
    expect(describeSlots(rules)).toEqual([
      "location.externalID=3-x",
      "not location.lvl3.externalID=3-x, location.lvl2.externalID=2-x",
      "not location.lvl2.externalID=2-x, location.lvl1.externalID=1-x",
      "not location.lvl1.externalID=1-x, location.lvl0.externalID=0-x",
    ]);
  });

  it("centre the rings on the device when the place was taken from its position", () => {
    const here = { lat: 1, lng: 2 };
    const rules = createSearchSlottingConfig({
      ...base,
      searchParams: { location: at(3), closestLocationCoordinates: here },
      hitsPerSlot: [3, 8, 12],
    });
    // Slot 2 is the first featured ring, and its filter 1 is the inside circle, right after the
    // product filter. Without a sort option the default radii apply, so the radius is 2.
    expect(rules.default?.slots[2]?.filters?.[1]?.value).toMatchObject({ coordinates: here, radius: 2 });
  });
});

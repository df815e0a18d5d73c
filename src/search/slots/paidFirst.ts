/*
 * Lays out a page that starts with the chosen place's ads and goes on with slots around it, all in
 * the one order of `paidFirstSort`. `chooseShape` decides whether those slots are rings or the
 * places higher up in the hierarchy.
 */
import type { SearchParams } from "src/domain";
import { type SearchSlot, SlotBorrowStrategy, type SlotRules } from "src/search/engine";
import {
  computeLocationHierarchyFallbackSlots,
  createFallbackSlots,
  createSlot,
  createSlotsForRadiiWithoutLocation,
} from "./fallbackSlots";
import { createLocationFilter } from "./filters";
import { getPaidFirstSlotRadii } from "./radii";
import { chooseShape } from "./shape";
import { paidFirstSort } from "./sorts";

interface PaidFirstSlottingInput {
  indexName: string;
  searchParams: SearchParams;
  hitsPerSlot: readonly [pageSize: number];
  cityLevel: number;
}

function createSlotsAroundPlace({ searchParams, cityLevel }: PaidFirstSlottingInput): SearchSlot[] {
  const sort = paidFirstSort;
  const shape = chooseShape(searchParams, cityLevel);
  switch (shape.type) {
    case "neighborhood": {
      const { coordinates } = shape;
      const radii = getPaidFirstSlotRadii(searchParams.sortOption);
      // The wide rings start where the near ones end: after a last near radius of 50, the first
      // wide ring lies between 50 and 100, so no ad falls into both.
      return [
        ...createSlotsForRadiiWithoutLocation({ radii, coordinates, sort }, searchParams),
        ...createFallbackSlots({ coordinates, startRadius: radii.at(-1), sort }, searchParams),
      ];
    }
    case "city":
      // Without a start radius the first wide ring is the full circle of 100 km, since a city gets
      // no near rings.
      return createFallbackSlots({ coordinates: shape.coordinates, sort }, searchParams);
    case "locationNodes":
      return computeLocationHierarchyFallbackSlots(searchParams, { sort });
  }
}

/** The place's ads by what was paid for them, then those around it. */
export function createPaidFirstWithFallbackSlottingConfig(input: PaidFirstSlottingInput): SlotRules {
  const ofPlace = createSlot(
    { counted: true, sort: paidFirstSort },
    createLocationFilter(input.searchParams),
  );
  // Sizes and slots belong together by position, so each slot around the place adds a zero: a page
  // of 23 with nine such slots gives 23 and nine zeros.
  const around = createSlotsAroundPlace(input);
  return {
    activeFor: [input.indexName],
    default: {
      hitsPerSlot: [...input.hitsPerSlot, ...around.map(() => 0)],
      slots: [ofPlace, ...around],
      borrowStrategy: SlotBorrowStrategy.FROM_FOLLOWING,
    },
  };
}

/*
 * Picks the ring radii around a place from the sort order of the search. Radii must ascend,
 * because each ring begins at the radius before it.
 */
import { type SortOption, SortOptionKey } from "src/search/engine";

/** Kilometres. */
export const DEFAULT_SLOT_RADII: readonly number[] = Object.freeze([2, 5, 10, 20, 50]);
const SINGLE_CIRCLE: readonly number[] = [50];

type Sort = Pick<SortOption, "key"> | null | undefined;

const PRICE_SORTS: readonly string[] = [SortOptionKey.HIGHEST_PRICE, SortOptionKey.LOWEST_PRICE];
const SORTS_ACROSS_RINGS: readonly string[] = [
  ...PRICE_SORTS,
  SortOptionKey.CLOSEST_TO_ME,
  SortOptionKey.MOST_RELEVANT,
];

/** Rings would break these orders up, so one circle takes their place. */
export const shouldCreateSingleCircleFilter = (sort: Sort) => SORTS_ACROSS_RINGS.includes(sort?.key ?? "");

export const getSlotRadii = (sort: Sort) =>
  shouldCreateSingleCircleFilter(sort) ? SINGLE_CIRCLE : DEFAULT_SLOT_RADII;

/**
 * Only price orders need the single circle here; by distance or relevance the five rings stay, as
 * paid-first slots bring their own sort.
 */
export const getPaidFirstSlotRadii = (sort: Sort) =>
  PRICE_SORTS.includes(sort?.key ?? "") ? SINGLE_CIRCLE : DEFAULT_SLOT_RADII;

export const getFallbackSlotRadii = (): number[] => [100, 250, 500];

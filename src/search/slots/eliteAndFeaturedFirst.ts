/*
 * Turns a search into slot rules that rank elite ads before featured ones and these before
 * ordinary ones. createSearchSlottingConfig has the three main slots built, then the shape of the
 * place decides which fill-up slots go between and after them. Each slot travels with its size
 * until the end, where the pairs are split into two parallel lists, so a slot can be inserted
 * without shifting the sizes of others. The two random-first configurations take a shorter way,
 * with slots by product alone and no location.
 */
import type { Coordinates, SearchParams } from "src/domain";
import { type SearchSlot, SlotBorrowStrategy, type SlotRules, type SortOption } from "src/search/engine";
import {
  computeLocationHierarchyFallbackSlots,
  createFallbackSlots,
  createSlot,
  createSlotsForRadiiWithoutLocation,
} from "./fallbackSlots";
import { createLocationFilter, createProductFilter, ProductType } from "./filters";
import { getSlotRadii } from "./radii";
import { chooseShape } from "./shape";
import { createRandomEliteSort, createRandomFeaturedSort } from "./sorts";

interface SearchSlottingInput {
  indexName: string;
  searchParams: SearchParams;
  hitsPerSlot: readonly [elite: number, featured: number, ordinary: number];
  cityLevel: number;
  featuredSort?: SortOption;
  eliteSort?: SortOption;
  /** Featured ads of the neighbourhood take the places that those of the place itself leave. */
  fetchNearbyFeaturedAds?: boolean;
}

/** A slot with its share of the page. */
type SizedSlot = [slot: SearchSlot, size: number];

/**
 * A size of 0 reserves no room: these slots serve only to fill what others leave, through the
 * borrow strategy.
 */
const fillingUp = (slots: readonly SearchSlot[]): SizedSlot[] => slots.map((slot) => [slot, 0]);

/**
 * featuredSort is passed along with its default filled in, so that nearby featured ads are sorted
 * like those of the place.
 */
interface MainSlots {
  elite: SizedSlot;
  featured: SizedSlot;
  ordinary: SizedSlot;
  featuredSort: SortOption;
}

function createMainSlots({
  searchParams,
  hitsPerSlot: [elite, featured, ordinary],
  eliteSort = createRandomEliteSort(),
  featuredSort = createRandomFeaturedSort(),
}: SearchSlottingInput): MainSlots {
  const location = createLocationFilter(searchParams);
  const counted = true;
  return {
    elite: [createSlot({ product: ProductType.ELITE, counted, sort: eliteSort }, location), elite],
    featured: [
      createSlot({ product: ProductType.FEATURED, counted, sort: featuredSort }, location),
      featured,
    ],
    ordinary: [createSlot({ product: ProductType.NO_PRODUCT, counted }, location), ordinary],
    featuredSort,
  };
}

const product = ProductType.NO_PRODUCT;

function createNeighborhoodSlots(
  { searchParams, fetchNearbyFeaturedAds = true }: SearchSlottingInput,
  { elite, featured, ordinary, featuredSort }: MainSlots,
  coordinates: Coordinates,
): SizedSlot[] {
  const rings = { radii: getSlotRadii(searchParams.sortOption), coordinates };
  // Nearby featured ads are on unless the caller passes false.
  const nearbyFeatured = fetchNearbyFeaturedAds
    ? createSlotsForRadiiWithoutLocation(
        { ...rings, product: ProductType.FEATURED, sort: featuredSort },
        searchParams,
      )
    : [];
  // The order is the ranking. Nearby featured ads stand right behind the featured slot, so they
  // come before ordinary ads when its places stay free. With sizes 5, 6 and 14 and two nearby
  // featured slots the shares begin 5, 6, 0, 0, 14, followed by zeros. The fallback slots start at
  // the last radius, where the rings end.
  return [
    elite,
    featured,
    ...fillingUp(nearbyFeatured),
    ordinary,
    ...fillingUp(createSlotsForRadiiWithoutLocation({ ...rings, product }, searchParams)),
    ...fillingUp(
      createFallbackSlots({ coordinates, startRadius: rings.radii.at(-1), product }, searchParams),
    ),
  ];
}

/**
 * A city gets no rings and no nearby featured slots; ordinary fallback slots without a start
 * radius follow the main ones directly.
 */
const createCityLevelSlots = (
  { searchParams }: SearchSlottingInput,
  { elite, featured, ordinary }: MainSlots,
  coordinates: Coordinates,
): SizedSlot[] => [
  elite,
  featured,
  ordinary,
  ...fillingUp(createFallbackSlots({ coordinates, product }, searchParams)),
];

/**
 * This shape carries no coordinates, so the surroundings come from the location hierarchy instead
 * of circles, first for featured ads and then for ordinary ones.
 */
const createLocationNodesSlots = (
  { searchParams }: SearchSlottingInput,
  { elite, featured, ordinary }: MainSlots,
): SizedSlot[] => [
  elite,
  featured,
  ...fillingUp(computeLocationHierarchyFallbackSlots(searchParams, { product: ProductType.FEATURED })),
  ordinary,
  ...fillingUp(computeLocationHierarchyFallbackSlots(searchParams, { product })),
];

function createSearchSlots(input: SearchSlottingInput): SizedSlot[] {
  const main = createMainSlots(input);
  const shape = chooseShape(input.searchParams, input.cityLevel);
  // There is no default case: under strict null checks, a new shape without a case here fails to
  // compile, as the function could then end without a result.
  switch (shape.type) {
    case "neighborhood":
      return createNeighborhoodSlots(input, main, shape.coordinates);
    case "city":
      return createCityLevelSlots(input, main, shape.coordinates);
    case "locationNodes":
      return createLocationNodesSlots(input, main);
  }
}

/** Elite ads, then featured ones, then ordinary ones, each with what lies around the place. */
export function createSearchSlottingConfig(input: SearchSlottingInput): SlotRules {
  // Both lists are mapped from the same pairs, which keeps size and slot at the same index.
  const slots = createSearchSlots(input);
  return {
    activeFor: [input.indexName],
    default: {
      hitsPerSlot: slots.map(([, size]) => size),
      slots: slots.map(([slot]) => slot),
      borrowStrategy: SlotBorrowStrategy.FROM_FOLLOWING,
    },
  };
}

interface RandomFirstInput {
  indexName: string;
  hitsPerSlot: readonly number[];
}

/**
 * Without a sort the key is left out altogether, and the slot has no order of its own.
 */
const ofProduct = (product: ProductType, sort?: SortOption): SearchSlot => ({
  filters: [createProductFilter(product)],
  ...(sort ? { sort } : {}),
});

/**
 * The caller must pass as many sizes as there are slots, two for featured first and three for
 * elite and featured first; the type doesn't check it.
 */
const createSlotsByProduct = (
  { indexName, hitsPerSlot }: RandomFirstInput,
  slots: SearchSlot[],
): SlotRules => ({
  activeFor: [indexName],
  default: { hitsPerSlot, slots },
});

export const createRandomFeaturedFirstSlottingConfig = (input: RandomFirstInput): SlotRules =>
  createSlotsByProduct(input, [
    ofProduct(ProductType.FEATURED, createRandomFeaturedSort()),
    ofProduct(ProductType.NO_PRODUCT),
  ]);

export const createRandomEliteAndFeaturedFirstSlottingConfig = (input: RandomFirstInput): SlotRules =>
  createSlotsByProduct(input, [
    ofProduct(ProductType.ELITE, createRandomEliteSort()),
    ofProduct(ProductType.FEATURED, createRandomFeaturedSort()),
    ofProduct(ProductType.NO_PRODUCT),
  ]);

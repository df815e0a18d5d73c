/*
 * Builds the sort and the slot rules of a page of ads, with one exported function per layout. Some
 * list their slots here and pass them through withRule; the circle and paid-first ones leave that
 * to the builders in src/search/slots, and the verified-first one has no slot rules at all. Sizes
 * are matched to slots by position, so both lists must keep the same order and length. A size list
 * is either fixed or a function of the page number, for layouts whose later pages differ from page
 * 1.
 */
import { BRANDING, FilterValues } from "src/core";
import { AdProduct, CategoryUtils, type SearchParams } from "src/domain";
import {
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  newlyListedBasedOption,
  type SearchSettings,
  type SearchSlot,
  type SerializedFilter,
  SlotBorrowStrategy,
  type SlotRule,
  type SlotShares,
  Slots,
  type SortOption,
  SortOptionKey,
} from "src/search/engine";
import {
  createCircleFilters,
  createLocationExclusionFilter,
  createLocationFilter,
  createPaidFirstWithFallbackSlottingConfig,
  createRandomEliteSort,
  createRandomFeaturedSort,
  createSearchSlottingConfig,
  getCoordinatesFromFilters,
  paidFirstSort,
} from "src/search/slots";

export type SlotSizes = readonly [elite: number, featured: number, ordinary: number];

export interface AdSearchSettingsInput {
  searchParams: SearchParams;
  indexName: string;
  hitsPerSlot?: SlotSizes;
  featuredSort?: SortOption;
  eliteSort?: SortOption;
  excludeFeaturedAdsFromNormalSlot?: boolean;
  excludeEliteAdsFromNormalSlot?: boolean;
}

export type PageTypeSettings = Pick<SearchSettings, "sort" | "slotRules">;

const { ELITE, FEATURED } = AdProduct;
const DEFAULT_SIZES: SlotSizes = [5, 6, 14];
const CITY_LEVEL = 2;
/** Kilometres. */
const RING_RADII = [5, 10, 15, 30, 50, 75, 100, 250];

const attribute = FilterValues.product;
const onlyProduct = (value: AdProduct) => new ExactFilter({ attribute, value }).serialize();
const withoutProducts = (value: readonly AdProduct[]) =>
  new ExclusionRefinementFilter({ attribute, value }).serialize();

/**
 * Lets an optional filter be spread into a list: undefined becomes an empty array and leaves no
 * hole.
 */
const present = (filter: SerializedFilter | undefined): SerializedFilter[] => (filter ? [filter] : []);

/**
 * The order, elite before featured, is part of the contract, since callers destructure the pair by
 * position. Without a place the slots filter by product alone.
 */
export const createPromotedSlots = (place: readonly SerializedFilter[] = []): [SearchSlot, SearchSlot] => [
  { filters: [onlyProduct(ELITE), ...place], counted: true, sort: createRandomEliteSort() },
  { filters: [onlyProduct(FEATURED), ...place], counted: true, sort: createRandomFeaturedSort() },
];

/**
 * The rule applies to the one index given and sits under "default", the name that activeSlotRule
 * in AD_LIST_SETTINGS asks for.
 */
const withRule = ({ searchParams, indexName }: AdSearchSettingsInput, rule: SlotRule): PageTypeSettings => ({
  sort: searchParams.sortOption,
  slotRules: { activeFor: [indexName], default: rule },
});

/** Page 1 is filled with featured ads, later pages with all others. */
const computeProductGroupedHitsPerSlots =
  ({ hitsPerSlot: [elite] = DEFAULT_SIZES }: AdSearchSettingsInput) =>
  (page: number): SlotShares => {
    // Only the elite size of the input counts here. With 25 hits per page and 5 elite ads the rest
    // is 20, so page 1 gets [5, 20, 0] and page 2 gets [5, Slots.DISABLED, 20]. Math.max keeps a
    // negative elite size from making the rest larger than the page.
    const rest = BRANDING.hitsPerPage - Math.max(elite, 0);
    return page === 1 ? [elite, rest, 0] : [elite, Slots.DISABLED, rest];
  };

/**
 * The ordinary slot excludes both promoted products, so that counting all three slots doesn't
 * count a promoted ad again as an ordinary one.
 */
export const createDefaultAdSearchSettings = (input: AdSearchSettingsInput): PageTypeSettings =>
  withRule(input, {
    hitsPerSlot: input.hitsPerSlot ?? DEFAULT_SIZES,
    slots: [...createPromotedSlots(), { filters: [withoutProducts([FEATURED, ELITE])], counted: true }],
    borrowStrategy: SlotBorrowStrategy.FROM_BEGINNING,
  });

export const createFeaturedRegularGroupedAdSearchSettings = (
  input: AdSearchSettingsInput,
): PageTypeSettings => {
  const [elite, featured] = createPromotedSlots();
  // The last slot leaves out elite ads only, as these have a counted slot on every page. Featured
  // ads must stay in it, because their own slot is disabled from page 2 on.
  return withRule(input, {
    hitsPerSlot: computeProductGroupedHitsPerSlots(input),
    slots: [
      elite,
      // The last slot has the featured ads too, and counts them.
      { ...featured, counted: false },
      { filters: [new ExclusionFilter({ attribute, value: ELITE }).serialize()], counted: true },
    ],
    borrowStrategy: SlotBorrowStrategy.FROM_FOLLOWING,
  });
};

/** Rings of growing radius that fill up what the place itself leaves. */
function createAutomaticSlots(params: SearchParams): SearchSlot[] {
  // Rings need a centre; without coordinates the page consists of the main slots alone.
  const coordinates = getCoordinatesFromFilters(params);
  if (!coordinates) {
    return [];
  }
  // A missing radius counts as 0 and keeps all the rings. Text that doesn't parse gives NaN, which
  // no radius exceeds, so no ring is laid.
  const start = Number.parseInt(params.locationRadius ?? "0", 10);
  // Ads of the place itself already belong to the main slots, so the rings leave them out.
  const elsewhere = present(createLocationExclusionFilter(params));
  // Each ring starts where the one before it ends, and the first at the searched radius: 10 gives
  // 10 to 15, 15 to 30 and so on up to 250. The index looks into the filtered radii, not into
  // RING_RADII. Rings aren't counted, so the total stays that of the place.
  return RING_RADII.filter((radius) => radius > start).map((radius, position, radii) => ({
    filters: [...createCircleFilters(coordinates, radius, radii[position - 1] ?? start), ...elsewhere],
    counted: false,
  }));
}

export function createExpandedRadiusAdSearchSettings(
  input: AdSearchSettingsInput,
  sizesOf: (page: number) => SlotShares = () => input.hitsPerSlot ?? DEFAULT_SIZES,
): PageTypeSettings {
  const place = present(createLocationFilter(input.searchParams));
  const excluded = [
    ...(input.excludeEliteAdsFromNormalSlot ? [ELITE] : []),
    ...(input.excludeFeaturedAdsFromNormalSlot ? [FEATURED] : []),
  ];
  // With neither flag set, the ordinary slot filters by place alone and so matches promoted ads
  // too.
  const ordinary = excluded.length > 0 ? [withoutProducts(excluded), ...place] : place;
  const rings = createAutomaticSlots(input.searchParams);
  return withRule(input, {
    // A 0 for each ring keeps the sizes as many as the slots: three sizes and six rings make nine
    // entries. Rings get their hits by borrowing only.
    hitsPerSlot: (page) => [...sizesOf(page), ...rings.map(() => 0)],
    slots: [...createPromotedSlots(place), { filters: ordinary, counted: true }, ...rings],
    borrowStrategy: SlotBorrowStrategy.FROM_FOLLOWING,
  });
}

/** Featured ads that no other slot takes go on beyond page 1, or those that it has no room for would never show. */
export function createExpandedRadiusGroupedAdSearchSettings(input: AdSearchSettingsInput): PageTypeSettings {
  const sizesOf = computeProductGroupedHitsPerSlots(input);
  // Asking for the shares of page 1 on every page keeps the featured slot enabled throughout.
  return createExpandedRadiusAdSearchSettings(input, (page) =>
    sizesOf(input.excludeFeaturedAdsFromNormalSlot ? 1 : page),
  );
}

export const createCircleSlottingAdSearchSettings = (input: AdSearchSettingsInput): PageTypeSettings => ({
  sort: input.searchParams.sortOption,
  slotRules: createSearchSlottingConfig({
    ...input,
    hitsPerSlot: input.hitsPerSlot ?? DEFAULT_SIZES,
    cityLevel: CITY_LEVEL,
    fetchNearbyFeaturedAds: !CategoryUtils.isOfPropertySubtype(input.searchParams.category),
  }),
});

/**
 * The sort is set both for the page and in the search parameters handed on, so that slots derived
 * from those follow it too.
 */
export const createPaidFirstAdsSearchSettings = ({
  indexName,
  searchParams,
}: AdSearchSettingsInput): PageTypeSettings => ({
  sort: paidFirstSort,
  slotRules: createPaidFirstWithFallbackSlottingConfig({
    indexName,
    searchParams: { ...searchParams, sortOption: paidFirstSort },
    hitsPerSlot: [BRANDING.hitsPerPage],
    cityLevel: CITY_LEVEL,
  }),
});

/**
 * The replacements come after the spread, so they win over a featuredSort or eliteSort in the
 * input. Both sorts copy the newest-first option under keys of their own.
 */
export const createPaidFirstSlottedAdsSearchSettings = (input: AdSearchSettingsInput): PageTypeSettings =>
  createCircleSlottingAdSearchSettings({
    ...input,
    searchParams: { ...input.searchParams, sortOption: paidFirstSort },
    featuredSort: { ...newlyListedBasedOption, key: SortOptionKey.NEWEST_FEATURED },
    eliteSort: { ...newlyListedBasedOption, key: "newest-elite-ads" },
  });

export const createVerifiedFirstAdsSearchSettings = ({
  searchParams,
}: AdSearchSettingsInput): PageTypeSettings => ({ sort: searchParams.sortOption, slotRules: undefined });

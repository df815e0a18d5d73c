/*
 * Puts together the settings of one search: the fixed ones for ad lists, the sort and slot rules
 * of the page type, the facets and a random seed. Page 1 works out layout and seed afresh, while
 * later pages read both from the settings in the store. Those of page 1 must therefore be stored
 * before page 2 is asked for.
 */
import { selectCategoryHierarchy, selectIsBTTFeaturedEnabledForCategory } from "src/categories/selectors";
import { BRANDING, computeIndexName, getI18n, SearchPageSearchType, select } from "src/core";
import type { SearchParams } from "src/domain";
import { createFeaturedFacetingConfig } from "src/filters/facets";
import { newlyListedBasedOption, type SearchSettings, selectSearchSettings } from "src/search/engine";
import { promoteOnlyExactMatches } from "src/search/slots";
import type { SagaGenerator } from "typed-redux-saga";
import { getEditionSettings } from "./editionSettings";
import {
  type AdSearchSettingsInput,
  createCircleSlottingAdSearchSettings,
  createDefaultAdSearchSettings,
  createExpandedRadiusAdSearchSettings,
  createExpandedRadiusGroupedAdSearchSettings,
  createFeaturedRegularGroupedAdSearchSettings,
  createPaidFirstAdsSearchSettings,
  createPaidFirstSlottedAdsSearchSettings,
  createVerifiedFirstAdsSearchSettings,
  type PageTypeSettings,
  type SlotSizes,
} from "./layouts";
import { createRandomSeed, isFirstPage } from "./seed";

/** What every search for a list of ads asks. */
export const AD_LIST_SETTINGS = {
  hitsPerPage: BRANDING.hitsPerPage,
  maxValuesPerFacet: 20,
  attributesToRetrieve: "*",
  activeSlotRule: "default",
  exhaustiveNbHits: 200_000,
} as const satisfies SearchSettings;

const MAX_PAGE_ALLOWED = 50;

/**
 * The Record type makes a page type without a layout a compile error. Layouts are called with the
 * input alone, so the optional second parameter of createExpandedRadiusAdSearchSettings keeps its
 * default.
 */
const LAYOUTS: Readonly<Record<SearchPageSearchType, (input: AdSearchSettingsInput) => PageTypeSettings>> = {
  [SearchPageSearchType.DEFAULT]: createDefaultAdSearchSettings,
  [SearchPageSearchType.FEATURED_REGULAR_GROUPED]: createFeaturedRegularGroupedAdSearchSettings,
  [SearchPageSearchType.CIRCLE_BASED_SLOTTING]: createCircleSlottingAdSearchSettings,
  [SearchPageSearchType.PAID_FIRST]: createPaidFirstAdsSearchSettings,
  [SearchPageSearchType.PAID_FIRST_SLOTTED]: createPaidFirstSlottedAdsSearchSettings,
  [SearchPageSearchType.EXPANDED_RADIUS]: createExpandedRadiusAdSearchSettings,
  [SearchPageSearchType.EXPANDED_RADIUS_PRODUCT_GROUPED]: createExpandedRadiusGroupedAdSearchSettings,
  [SearchPageSearchType.VERIFIED_FIRST]: createVerifiedFirstAdsSearchSettings,
};

/** The edition's sizes, or those of the nearest category that has its own. */
function* computePackageHitsPerSlots({ category }: SearchParams): SagaGenerator<SlotSizes> {
  const edition = yield* getEditionSettings();
  const hierarchy = (yield* select(selectCategoryHierarchy, category?.id)) ?? [];
  // The last category in the hierarchy with a non-empty configuration wins; an empty object is
  // skipped, so it doesn't hide the one before it.
  const own = hierarchy
    .map(({ configurations }) => configurations ?? {})
    .filter((configurations) => Object.keys(configurations).length > 0)
    .at(-1);
  // The two sizes fall back separately: a category that sets only the featured size still gets the
  // edition's elite size.
  const elite = own?.eliteAdsGroupSize ?? edition.eliteHitsPerPage;
  const featured = own?.featuredAdsGroupSize ?? edition.featuredHitsPerPage;
  // With 23 hits per page, 3 elite and 4 featured ads leave 16 ordinary ones. A negative size
  // stays in the tuple but adds nothing to the ordinary share.
  return [elite, featured, BRANDING.hitsPerPage - Math.max(featured, 0) - Math.max(elite, 0)];
}

export function* computeSettingsFromPageType(
  searchParams: SearchParams,
  pageType: SearchPageSearchType,
): SagaGenerator<PageTypeSettings> {
  const { excludeEliteAdsFromNormalSlot, excludeFeaturedAdsFromNormalSlot } = yield* getEditionSettings();
  const isBoosted = yield* select(selectIsBTTFeaturedEnabledForCategory, {
    categoryID: searchParams.category?.id,
  });
  // An undefined featuredSort lets the circle-based slots fall back on their random order, since a
  // default parameter also replaces an explicit undefined.
  const { sort, slotRules } = LAYOUTS[pageType]({
    searchParams,
    indexName: computeIndexName(getI18n().language).ads,
    hitsPerSlot: yield* computePackageHitsPerSlots(searchParams),
    featuredSort: isBoosted ? newlyListedBasedOption : undefined,
    excludeEliteAdsFromNormalSlot,
    excludeFeaturedAdsFromNormalSlot,
  });
  const text = searchParams.freeTextQuery;
  // Exact matches are promoted only where there are both slot rules and typed text; a layout
  // without rules stays without them.
  return { sort, slotRules: slotRules && text ? promoteOnlyExactMatches(slotRules, text) : slotRules };
}

/** One search keeps one random order over all its pages. */
export function* addRandomSeedToSettings(
  settings: SearchSettings,
  params: SearchParams,
): SagaGenerator<SearchSettings> {
  // A new seed on a later page would shuffle the ads again, so that some could show twice and
  // others not at all.
  const randomSeed = isFirstPage(params)
    ? createRandomSeed()
    : (yield* select(selectSearchSettings)).randomSeed;
  return { ...settings, randomSeed };
}

export function* computeSearchSettings(
  params: SearchParams,
  pageType: SearchPageSearchType,
): SagaGenerator<SearchSettings> {
  // The slots of page 1 may centre on the device's position, which later pages are not told.
  const { sort, slotRules } = isFirstPage(params)
    ? yield* computeSettingsFromPageType(params, pageType)
    : yield* select(selectSearchSettings);
  // The facets follow the filters of the first slot. A layout without slot rules, such as the
  // verified-first one, gets an empty list.
  const firstSlot = slotRules?.default?.slots[0];
  const facets = firstSlot ? createFeaturedFacetingConfig(firstSlot.filters ?? []) : [];
  return yield* addRandomSeedToSettings(
    { ...AD_LIST_SETTINGS, maxPageAllowed: MAX_PAGE_ALLOWED, facets, sort, slotRules },
    params,
  );
}

import { selectCategory, selectFilterTypesForCategoryFields } from "src/categories/selectors";
import { computeIndexName, getI18n, polygon, type RootState } from "src/core";
import { type Ad, AdExtraFieldsKeys, AdUtils, CategoryUtils } from "src/domain";
import { createFiltersFromSearchParams } from "src/filters/state";
import {
  EXTRA_FIELDS_PREFIX,
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  type FilterCollection,
  FilterKeys,
  FilterOperator,
  newlyListedBasedOption,
  QueryFilter,
  RefinementFilter,
  type SearchFilter,
  type SearchSettings,
} from "src/search/engine";
import type { RelatedAdsOption } from "../types";

/** Metres around the ad. */
const NEARBY = 10_000;
const PRICE_BAND = { min: 0.7, max: 1.3 };

const NEW_CARS = new RefinementFilter({
  attribute: EXTRA_FIELDS_PREFIX + AdExtraFieldsKeys.CONDITION,
  value: [AdUtils.NEW_AD_CONDITION, "new"],
});

/** Each slot fills its number of places with the newest ads that pass its filters. */
const createSettings = (
  slots: readonly { hits: number; filters: readonly SearchFilter[] }[],
): Partial<SearchSettings> => ({
  hitsPerPage: slots.reduce((sum, { hits }) => sum + hits, 0),
  sort: newlyListedBasedOption,
  exhaustiveNbHits: false,
  activeSlotRule: "default",
  slotRules: {
    activeFor: [computeIndexName(getI18n().language).ads],
    default: {
      hitsPerSlot: slots.map(({ hits }) => hits),
      slots: slots.map(({ filters }) => ({ filters: filters.map((filter) => filter.serialize()) })),
    },
  },
});

const createRelatedAdsSearchSettings = () => createSettings([{ hits: 5, filters: [] }]);

function createRelatedCarsSearchSettings(value: string) {
  const model = { attribute: EXTRA_FIELDS_PREFIX + AdExtraFieldsKeys.MODEL, value };
  return createSettings([
    { hits: 12, filters: [new ExactFilter(model)] },
    { hits: 8, filters: [new ExclusionFilter(model)] },
  ]);
}

/** The same category, a similar price and a place nearby; null for an ad without a price or a place. */
function createFilters(state: RootState, ad: Ad, excludedIDs: readonly string[]): FilterCollection | null {
  const price = AdUtils.getPrice(ad);
  const category = selectCategory(state, ad.category.at(-1)?.id);
  if (!price || !ad.geography || !category) {
    return null;
  }
  const position = [ad.geography.lat, ad.geography.lng] as const;
  const extraFields = {
    price: { min: Math.round(PRICE_BAND.min * price), max: Math.round(PRICE_BAND.max * price) },
  };
  const types = selectFilterTypesForCategoryFields(state, { categoryID: category.id, extraFields });
  return createFiltersFromSearchParams(types, {
    category,
    extraFields,
    polygon: polygon(position, position, 0, NEARBY).map(([lat, lng]) => [lat, lng]),
  }).refine(new ExclusionRefinementFilter({ attribute: "externalID", value: excludedIDs }));
}

/** One search for each list under the ad. */
export function createRelatedAdsOptions(
  state: RootState,
  ad: Ad,
  excludedIDs: readonly string[],
): RelatedAdsOption[] {
  const filters = createFilters(state, ad, excludedIDs);
  if (!filters) {
    return [];
  }
  const option = (settings: Partial<SearchSettings>, ...more: SearchFilter[]): RelatedAdsOption => ({
    adExternalID: ad.externalID,
    filters: filters.copy().refineMultiple(more).serialize(),
    settings,
  });
  const model =
    CategoryUtils.isOfCarsType(AdUtils.getLeafCategory(ad)) && ad.extraFields[AdExtraFieldsKeys.MODEL];
  if (!model) {
    const anyWord = {
      value: ad.title,
      fuzzy: false,
      fields: [FilterKeys.QUERY],
      operator: FilterOperator.OR,
    } as const;
    return [option(createRelatedAdsSearchSettings(), new QueryFilter(anyWord))];
  }
  const similarCars = option(createRelatedCarsSearchSettings(String(model)));
  return AdUtils.isAdInNewCondition(ad)
    ? [similarCars]
    : [similarCars, option(createRelatedAdsSearchSettings(), NEW_CARS)];
}

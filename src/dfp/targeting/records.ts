import { createSelector } from "reselect";
import {
  createKeyedSelectors,
  flattenCategoryFields,
  selectCategoryFields,
  selectCategoryHierarchy,
} from "src/categories";
import { EMPTY_ARRAY, i18n, type RootState } from "src/core";
import { AdUtils, type ReadableAd } from "src/domain";
import { selectCurrentSearchParams } from "src/search/engine";
import type { CategoryPath } from "../adUnits";
import { DFPTargetingPageType } from "../constants";
import { mutateFieldValues, mutateFormattedValues } from "./labels";
import {
  computeLocationParams,
  mapAdExtraFieldsToTargetingParams,
  mapSearchExtraFieldsToTargetingParams,
  onlyFilled,
  type Values,
  withCountryPrefix,
} from "./values";

const joinAdUnit = (categories: CategoryPath, { make }: Values): string =>
  [...categories.map(({ slug }) => slug), make].filter(Boolean).join(",");

export function computeAdTargeting(ad: ReadableAd): Values {
  const values = mutateFormattedValues(ad);
  return {
    is_featured: AdUtils.isFeaturedAd(ad),
    listing_title: ad.title,
    page_type: DFPTargetingPageType.DETAILS,
    ...mapAdExtraFieldsToTargetingParams(values),
    ...withCountryPrefix({
      ...computeLocationParams(ad.location),
      ...onlyFilled({
        seller_id: ad.userExternalID,
        ad_unit: joinAdUnit(ad.category ?? EMPTY_ARRAY, values),
      }),
    }),
  };
}

const REMEMBERED_CATEGORIES = 2;

const selectorFor = createKeyedSelectors(
  (categoryID: number) =>
    createSelector(
      [
        (state: RootState) => selectCategoryFields(state, { categoryID }),
        (state: RootState) => selectCategoryHierarchy(state, categoryID) ?? EMPTY_ARRAY,
        selectCurrentSearchParams,
      ],
      (fields, categoryHierarchy, { extraFields, location, freeTextQuery }) => {
        const categoryFields = flattenCategoryFields(fields, extraFields ?? {});
        const values = mutateFieldValues(i18n.language, categoryFields, extraFields ?? {});
        const customTargeting: Values = {
          page_type: DFPTargetingPageType.SEARCH,
          ...mapSearchExtraFieldsToTargetingParams(values),
          ...onlyFilled({ search_term: freeTextQuery }),
          ...withCountryPrefix({
            ...computeLocationParams(location?.hierarchy),
            ...onlyFilled({ ad_unit: joinAdUnit(categoryHierarchy, values) }),
          }),
        };
        return { customTargeting, categoryFields, categoryHierarchy };
      },
    ),
  REMEMBERED_CATEGORIES,
);

/** Worked out once for all display ads of a result list. */
export const selectCachedTargetingParams = (state: RootState, categoryID: number) =>
  selectorFor(categoryID)(state);

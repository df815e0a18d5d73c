import { FilterValues } from "src/core";
import type { SearchFieldValue, SearchParams } from "src/domain";
import { EXTRA_FIELDS_PREFIX, FilterKeys } from "./constants";
import type { FilterCollection } from "./filters/collection";
import type { Circle } from "./filters/kinds";

const KEYS_OF_OTHER_PARAMS = [
  FilterValues.category,
  FilterValues.location,
  FilterValues.locationRadius,
  FilterValues.categorySlug,
  FilterValues.remarketingAdExternalID,
  FilterKeys.QUERY,
  FilterKeys.PAGE,
];

/** The search parameters that the filters stand for. */
export function transformFilterCollectionToSearchParams(filters: FilterCollection): SearchParams {
  const radius = filters.getFilterValue<Partial<Circle>>(FilterValues.locationRadius)?.radius ?? undefined;
  const extraFields = filters
    .copy(KEYS_OF_OTHER_PARAMS)
    .map(({ key, value }) => [key.replace(EXTRA_FIELDS_PREFIX, ""), value as SearchFieldValue]);
  return {
    category: filters.getFilterValue(FilterValues.category),
    location: filters.getFilterValue(FilterValues.location),
    product: filters.getFilterValue(FilterValues.product),
    agencyExternalID: filters.getFilterValue(FilterValues.agency),
    remarketingAdExternalID: filters.getFilterValue<string>(FilterValues.remarketingAdExternalID) ?? null,
    freeTextQuery: filters.getFilterValue(FilterKeys.QUERY),
    locationRadius: radius === undefined ? undefined : String(radius),
    page: filters.getFilterValue<number>(FilterKeys.PAGE, 1),
    extraFields: Object.fromEntries(extraFields),
  };
}

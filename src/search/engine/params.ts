/*
 * Translates a filter collection back into the parameters of a search, leaving out extra fields
 * that hold no condition.
 */
import { FilterValues } from "src/core";
import type { SearchFieldValue, SearchParams } from "src/domain";
import { EXTRA_FIELDS_PREFIX, FilterKeys } from "./constants";
import type { FilterCollection } from "./filters/collection";
import type { Circle } from "./filters/kinds";

/** False for what a cleared field holds: null, an empty list, a list of nulls or a range without bounds. */
export function isCondition(value: unknown): boolean {
  if (typeof value === "object" && value !== null) {
    // Goes through lists and objects at any depth, and one real entry suffices: { min: null, max:
    // 5 } is a condition, [null, ""] is not.
    return Object.values(value).some(isCondition);
  }
  // 0 and false pass as conditions, which a truthiness check would drop.
  return value !== null && value !== undefined && value !== "";
}

/** The search parameters that the filters stand for. */
export function transformFilterCollectionToSearchParams(filters: FilterCollection): SearchParams {
  // A radius of null becomes undefined here, or String would turn it into the text "null" below.
  const radius = filters.getFilterValue<Partial<Circle>>(FilterValues.locationRadius)?.radius ?? undefined;
  // Selects by the filter's key, not its attribute, and cuts the prefix off: "extraFields.rooms"
  // becomes "rooms".
  const extraFields = filters
    .map(({ key, value }) => ({ key, value: value as SearchFieldValue }))
    .filter(({ key, value }) => key.startsWith(EXTRA_FIELDS_PREFIX) && isCondition(value))
    .map(({ key, value }) => [key.slice(EXTRA_FIELDS_PREFIX.length), value]);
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

import { FilterValues, type SearchPageSearchType } from "src/core";
import { AdExtraFieldsKeys, type Location, PriceType } from "src/domain";
import {
  EXCLUDE_PRICE_TYPE_SORT_OPTIONS,
  EXTRA_FIELDS_PREFIX,
  ExclusionFilter,
  type FilterCollection,
  FilterOperator,
  ObjectExactFilter,
  type SortOption,
} from "src/search/engine";
import { placesLocationInSlots } from "../settings";

const PRICE_TYPE = EXTRA_FIELDS_PREFIX + AdExtraFieldsKeys.PRICE_TYPE;
/** A key that no slot uses, so that the place stays the circle's alternative. */
const PLACE_BESIDE_CIRCLE = "placeBesideCircle";

/** What the cluster is asked with. A copy: the store and the recent searches keep the person's own filters. */
export function processFilters(
  filters: FilterCollection,
  sort: SortOption | null | undefined,
  pageType: SearchPageSearchType,
): FilterCollection {
  const processed = filters.copy();
  if (sort && EXCLUDE_PRICE_TYPE_SORT_OPTIONS.includes(sort.key) && filters.getFilter(PRICE_TYPE)) {
    processed.replace(new ExclusionFilter({ attribute: PRICE_TYPE, value: PriceType.REQUESTABLE }));
  }
  if (!placesLocationInSlots(pageType)) {
    return processed;
  }
  processed.remove(FilterValues.location);
  if (filters.getFilter(FilterValues.locationRadius)) {
    processed.refine(
      new ObjectExactFilter({
        attribute: FilterValues.location,
        key: PLACE_BESIDE_CIRCLE,
        value: filters.getFilterValue<Location>(FilterValues.location),
        operator: FilterOperator.OR,
      }),
    );
  }
  return processed;
}

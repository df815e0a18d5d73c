import { FilterValues, type SearchPageSearchType } from "src/core";
import type { Location } from "src/domain";
import {
  type FilterCollection,
  FilterOperator,
  ObjectExactFilter,
  replacePriceTypes,
  type SortOption,
} from "src/search/engine";
import { placesLocationInSlots } from "../settings";

/** A key that no slot uses, so that the place stays the circle's alternative. */
const PLACE_BESIDE_CIRCLE = "placeBesideCircle";

/** What the cluster is asked with. A copy: the store and the recent searches keep the person's own filters. */
export function processFilters(
  filters: FilterCollection,
  sort: SortOption | null | undefined,
  pageType: SearchPageSearchType,
): FilterCollection {
  const processed = replacePriceTypes(filters, sort);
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

import { FilterValues, type SearchPageSearchType, select } from "src/core";
import type { Location } from "src/domain";
import {
  type FilterCollection,
  FilterKeys,
  FilterOperator,
  ObjectExactFilter,
  PageFilter,
  selectAskedFilters,
} from "src/search/engine";
import type { SagaGenerator } from "typed-redux-saga";
import { placesLocationInSlots } from "../settings";

/** Slots bring filters of their own for the place, and under the usual key one of them would replace this one. */
const PLACE_BESIDE_CIRCLE = "placeBesideCircle";

/** What the cluster is asked for one page of results. */
export function* createPageFilters(
  filters: FilterCollection,
  pageType: SearchPageSearchType,
): SagaGenerator<FilterCollection> {
  const page = new PageFilter({ value: filters.getFilterValue<number>(FilterKeys.PAGE, 1) });
  const asked = (yield* select(selectAskedFilters, filters)).refine(page);
  if (!placesLocationInSlots(pageType)) {
    return asked;
  }
  asked.remove(FilterValues.location);
  if (filters.getFilter(FilterValues.locationRadius)) {
    asked.refine(
      new ObjectExactFilter({
        attribute: FilterValues.location,
        key: PLACE_BESIDE_CIRCLE,
        value: filters.getFilterValue<Location>(FilterValues.location),
        operator: FilterOperator.OR,
      }),
    );
  }
  return asked;
}

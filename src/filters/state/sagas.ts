import { resetCategoryFacets } from "src/categories";
import { FilterSagaActions, FilterValues, select, watchEvery, watchLatest } from "src/core";
import { isAbroad, type SearchParams } from "src/domain";
import { hasRouteInStack, MainRoutes } from "src/navigation";
import { FilterCollection, getFilterCollection, ObjectExactFilter, setFilters } from "src/search/engine";
import { put, type SagaGenerator } from "typed-redux-saga";
import type { setFilterForCategoryFieldAction } from "../actions";
import { reloadFacets } from "../facets";
import { selectLocationFilterValue } from "../selectors";
import { toExtraFields } from "../values";
import { refineFiltersSaga } from "./build";
import { dropHeldSearch, saveExistingSearchFilters } from "./heldCopies";
import { HierarchicalFieldActionChannel, handleHierarchicalFieldFlow } from "./hierarchicalFlow";
import { getFacetsPause } from "./typingPause";

export function* reloadFilterFacets(pause?: number): SagaGenerator<void> {
  yield* reloadFacets(yield* select(getFilterCollection), pause);
}

export function* setFiltersFromParams({ params }: { params: SearchParams }): SagaGenerator<void> {
  yield* refineFiltersSaga(params);
  yield* reloadFilterFacets();
}

export function* setFilterFromCategoryField({
  categoryField,
  value,
}: ReturnType<typeof setFilterForCategoryFieldAction>): SagaGenerator<void> {
  yield* refineFiltersSaga({ extraFields: toExtraFields(categoryField, value) });
  yield* reloadFilterFacets(getFacetsPause(value));
}

/** Whoever leaves a search stays in its place, unless that lies abroad. */
function* clearFilters(): SagaGenerator<void> {
  const location = yield* select(selectLocationFilterValue);
  const filters = new FilterCollection();
  if (location && !isAbroad(location)) {
    filters.refine(new ObjectExactFilter({ attribute: FilterValues.location, value: location }));
  }
  dropHeldSearch();
  yield* put(setFilters(filters));
  yield* resetCategoryFacets();
}

export function* filtersSagas(): SagaGenerator<void> {
  yield* watchEvery(HierarchicalFieldActionChannel, handleHierarchicalFieldFlow);
  yield* watchLatest(FilterSagaActions.SET_FILTERS_FROM_PARAMS, setFiltersFromParams);
  yield* watchLatest(FilterSagaActions.SET_FILTER_FOR_CATEGORY_FIELD, setFilterFromCategoryField);
  yield* watchLatest(FilterSagaActions.CLEAR_FILTERS, clearFilters);
}

/** Runs after the opening transition, too late to hold the search: the screen does that when it mounts. */
export function* filtersLoader(): SagaGenerator<void> {
  // For someone who has left by now, the counts would replace those of the results.
  if (hasRouteInStack(MainRoutes.FILTERS_SCREEN)) {
    yield* reloadFilterFacets();
  }
}

export const saveFiltersLoader = saveExistingSearchFilters;

export function* makeModelQuickFiltersLoader(): SagaGenerator<void> {
  yield* saveExistingSearchFilters();
  yield* reloadFilterFacets();
}

import { resetCategoryFacets } from "src/categories";
import { contained, FilterValues, joinList, select, watchEvery } from "src/core";
import type { Category } from "src/domain";
import { selectCategoryFilterValue } from "src/filters/selectors";
import {
  createDefaultFiltersSaga,
  getSearchedFilters,
  reloadFilterFacets,
  restoreHeldSearch,
} from "src/filters/state";
import { selectCurrentSearchParams, setFilters } from "src/search/engine";
import {
  EventName,
  PageSection,
  PageType,
  selectAvailableFilters,
  type TrackedEvent,
  trackEventAction,
  trackEventSaga,
} from "src/tracking";
import { put, type SagaGenerator, spawn } from "typed-redux-saga";
import { navigateToSearch } from "../actions";
import { DraftFiltersAction } from "../constants";
import { DeferFiltersChannel } from "./channel";

const filtersApplied: TrackedEvent = {
  event: EventName.FILTERS_APPLY,
  parameters: {
    page_type: PageType.SEARCH_RESULTS,
    page_section: PageSection.FILTERS,
    includeCurrentSearchParams: true,
  },
  selectors: { filters_available: selectAvailableFilters },
};

/** The tabs of a free text go once another category is applied, and not when it is picked: closing brings them back. */
function* dropTabsOfFormerCategory(): SagaGenerator<void> {
  const held = getSearchedFilters();
  const category = yield* select(selectCategoryFilterValue);
  if (held && held.getFilterValue<Category>(FilterValues.category)?.id !== category?.id) {
    yield* resetCategoryFacets();
  }
}

export function* applyFiltersSaga(): SagaGenerator<void> {
  const { extraFields } = yield* select(selectCurrentSearchParams);
  const names = { name: "filter-name", value: joinList(Object.keys(extraFields ?? {})) };
  yield* spawn(contained(trackEventSaga), trackEventAction(filtersApplied, names));
  yield* dropTabsOfFormerCategory();
  yield* put(navigateToSearch({ page: 1 }));
}

/** Puts the search back as it was when the screen opened. */
export const resetFilters = restoreHeldSearch;

/** "Clear all": the held search stays, so closing afterwards still undoes it. */
export function* resetToDefaults(): SagaGenerator<void> {
  yield* put(setFilters(yield* createDefaultFiltersSaga(yield* select(selectCurrentSearchParams))));
  yield* reloadFilterFacets();
}

const WORKERS: Readonly<Record<DraftFiltersAction, () => SagaGenerator<void>>> = {
  [DraftFiltersAction.APPLY_FILTERS]: applyFiltersSaga,
  [DraftFiltersAction.RESET_FILTERS]: resetFilters,
  [DraftFiltersAction.RESET_TO_DEFAULTS]: resetToDefaults,
};

export function* draftFiltersSagas(): SagaGenerator<void> {
  yield* watchEvery(DeferFiltersChannel, (command: DraftFiltersAction) => WORKERS[command]());
}

import { type DraftSearchFiltersType, select, watchLatest } from "src/core";
import type { SearchParams } from "src/domain";
import type { FilterCollection } from "src/search/engine";
import { put, type SagaGenerator } from "typed-redux-saga";
import { reloadFacets } from "../facets";
import { createDefaultFiltersSaga, createFiltersSaga, refineSearchParams } from "../state";
import { getFacetsPause } from "../state/typingPause";
import { toExtraFields } from "../values";
import {
  createDraftSearchFiltersActions,
  type setDraftSearchFilterForField,
  setDraftSearchFilters,
  type setDraftSearchFiltersFromParams,
} from "./actions";
import { selectDraftSearchParams } from "./selectors";

/** The draft's counts go into the main search's state, where the controls read them. */
function* storeDraft(
  key: DraftSearchFiltersType,
  filters: FilterCollection,
  pause?: number,
): SagaGenerator<void> {
  yield* put(setDraftSearchFilters(key, filters));
  yield* reloadFacets(filters, pause);
}

function* createRefinedDraft(
  key: DraftSearchFiltersType,
  change: SearchParams,
): SagaGenerator<FilterCollection> {
  return yield* createFiltersSaga(refineSearchParams(yield* select(selectDraftSearchParams(key)), change));
}

export const createSetFiltersFromParamsSaga = (key: DraftSearchFiltersType) =>
  function* setFromParams({
    params,
  }: ReturnType<typeof setDraftSearchFiltersFromParams>): SagaGenerator<void> {
    yield* storeDraft(key, yield* createRefinedDraft(key, params));
  };

export const createSetFilterFromFieldSaga = (key: DraftSearchFiltersType) =>
  function* setFromField({
    categoryField,
    value,
  }: ReturnType<typeof setDraftSearchFilterForField>): SagaGenerator<void> {
    const filters = yield* createRefinedDraft(key, { extraFields: toExtraFields(categoryField, value) });
    yield* storeDraft(key, filters, getFacetsPause(value));
  };

export const createResetToDefaultsSaga = (key: DraftSearchFiltersType) =>
  function* resetToDefaults(): SagaGenerator<void> {
    const params = yield* select(selectDraftSearchParams(key));
    yield* storeDraft(key, yield* createDefaultFiltersSaga({ ...params, category: null }));
  };

/** The owner of a draft starts this, beside what it does when the draft is applied. */
export function* watchDraftSearchFilters(key: DraftSearchFiltersType): SagaGenerator<void> {
  const actions = createDraftSearchFiltersActions(key);
  yield* watchLatest(actions.SET_FILTERS_FROM_PARAMS, createSetFiltersFromParamsSaga(key));
  yield* watchLatest(actions.SET_FILTER_FOR_FIELD, createSetFilterFromFieldSaga(key));
  yield* watchLatest(actions.RESET_FILTERS, createResetToDefaultsSaga(key));
}

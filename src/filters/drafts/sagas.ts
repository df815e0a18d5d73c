import type { DraftFiltersType } from "src/core";
import { select } from "src/core";
import { put, type SagaGenerator } from "typed-redux-saga";
import { correctFilterTypeValue } from "../values";
import { type DraftFiltersAction, setDraftFilters } from "./actions";
import { selectDraftFilters } from "./selectors";
import type { DraftFilterValues } from "./types";

/*
 * Each list that is filtered by a draft starts these itself, beside what it does when filters are applied: a newer action
 * of the same type cancels the worker of the one before.
 */

function* overlayDraft(draftFilterName: DraftFiltersType, params: DraftFilterValues): SagaGenerator<void> {
  const draft = yield* select(selectDraftFilters, { draftFilterName });
  yield* put(setDraftFilters(draftFilterName, { ...draft, ...params }));
}

export const createSetDraftFiltersFromParamsSaga = (key: DraftFiltersType) =>
  function* setFromParams({ params }: DraftFiltersAction<"SET_FILTERS_FROM_PARAMS">): SagaGenerator<void> {
    yield* overlayDraft(key, params);
  };

export const createSetDraftFilterFromFieldSaga = (key: DraftFiltersType) =>
  function* setFromField({
    categoryField: { attribute, filterType },
    value,
  }: DraftFiltersAction<"SET_FILTER_FOR_FIELD">): SagaGenerator<void> {
    yield* overlayDraft(key, { [attribute]: correctFilterTypeValue(filterType, value) });
  };

export const createResetDraftFiltersSaga = (draftFilterName: DraftFiltersType) =>
  function* reset(): SagaGenerator<void> {
    const draft = yield* select(selectDraftFilters, { draftFilterName });
    const emptied = Object.keys(draft ?? {}).map((attribute) => [attribute, null]);
    yield* put(setDraftFilters(draftFilterName, Object.fromEntries(emptied)));
  };

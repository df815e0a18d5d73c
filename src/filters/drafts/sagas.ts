import { type DraftFiltersType, select, watchLatest } from "src/core";
import { getCurrentRoute, goBack, type RouteName } from "src/navigation";
import { put, type SagaGenerator } from "typed-redux-saga";
import { correctFilterTypeValue } from "../values";
import { createDraftFiltersActions, type DraftFiltersAction, setDraftFilters } from "./actions";
import { selectDraftFilters } from "./selectors";
import type { DraftFilterValues } from "./types";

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

/** Edits the draft of a list's filters. */
export function* watchDraft(key: DraftFiltersType): SagaGenerator<void> {
  const actions = createDraftFiltersActions(key);
  yield* watchLatest(actions.RESET_FILTERS, createResetDraftFiltersSaga(key));
  yield* watchLatest(actions.SET_FILTER_FOR_FIELD, createSetDraftFilterFromFieldSaga(key));
  yield* watchLatest(actions.SET_FILTERS_FROM_PARAMS, createSetDraftFiltersFromParamsSaga(key));
}

/** Edits the draft, and reloads the list whenever what is applied changes. */
export function* watchFilters(
  key: DraftFiltersType,
  screen: RouteName,
  reload: () => SagaGenerator<void>,
): SagaGenerator<void> {
  const actions = createDraftFiltersActions(key);
  yield* watchDraft(key);
  yield* watchLatest(actions.REMOVE_FILTER, reload);
  yield* watchLatest(actions.APPLY_FILTERS, function* apply() {
    yield* reload();
    if (getCurrentRoute() === screen) {
      goBack();
    }
  });
}

/** The form always opens on what is applied. */
export function* startDraft(key: DraftFiltersType): SagaGenerator<void> {
  yield* put(setDraftFilters(key, yield* select((state) => state[key].appliedFilters)));
}

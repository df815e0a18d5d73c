import { type DraftFiltersType, select, watchLatest } from "src/core";
import {
  createResetDraftFiltersSaga,
  createSetDraftFilterFromFieldSaga,
  createSetDraftFiltersFromParamsSaga,
} from "src/filters/drafts";
import { createDraftFiltersActions, setDraftFilters } from "src/filters/drafts/actions";
import { getCurrentRoute, goBack, type RouteName } from "src/navigation";
import { put, type SagaGenerator } from "typed-redux-saga";

/** Edits the draft of a list's filters. */
export function* watchDraft(key: DraftFiltersType): SagaGenerator<void> {
  const actions = createDraftFiltersActions(key);
  yield* watchLatest(actions.RESET_FILTERS, createResetDraftFiltersSaga(key));
  yield* watchLatest(actions.SET_FILTER_FOR_FIELD, createSetDraftFilterFromFieldSaga(key));
  yield* watchLatest(actions.SET_FILTERS_FROM_PARAMS, createSetDraftFiltersFromParamsSaga(key));
}

/** Edits the draft too, and reloads the list whenever what is applied changes. */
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

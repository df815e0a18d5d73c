import { createSelector } from "reselect";
import { createKordaFetchResourceSaga, createResourceReducer, createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource, watchLatest } from "src/core";
import { transformPopularSearches } from "src/domain";
import type { SagaGenerator } from "typed-redux-saga";

const MOST_SHOWN = 5;

export const { reducer: popularSearchesReducer, actions: popularSearchesActions } = createResourceReducer(
  Resource.POPULAR_SEARCHES,
);

const fetchPopularSearches = createKordaFetchResourceSaga(Resource.POPULAR_SEARCHES, popularSearchesActions, {
  transformer: transformPopularSearches,
});

export function* popularSearchesSaga(): SagaGenerator<void> {
  yield* watchLatest(popularSearchesActions.FETCH, fetchPopularSearches);
}

export const selectPopularSearches = createSelector(
  [createResourceSelector(Resource.POPULAR_SEARCHES)],
  (searches) => searches?.slice(0, MOST_SHOWN) ?? EMPTY_ARRAY,
);

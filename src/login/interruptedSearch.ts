import { select } from "src/core";
import { restoreHeldSearch } from "src/filters/state";
import { getProtectedRoute, MainRoutes, setProtectedRoute } from "src/navigation";
import { refineSearch } from "src/search/actions";
import { selectCurrentSearchParams, selectSearchSettings } from "src/search/engine";
import type { SagaGenerator } from "typed-redux-saga";

/** The stored search ends with the session. Whoever was reading its results returns to them, and nobody else. */
export function* keepInterruptedSearch(): SagaGenerator<void> {
  const page = getProtectedRoute();
  if (page?.name !== MainRoutes.SEARCH_SCREEN && page?.name !== MainRoutes.REMARKETING_SCREEN) {
    return;
  }
  yield* restoreHeldSearch();
  const search = yield* select(selectCurrentSearchParams);
  const { newAdTimestamp } = yield* select(selectSearchSettings);
  const actions = [refineSearch({ ...search, newAdTimestamp, page: 1 })];
  // The parameters of a link would begin its own search anew.
  setProtectedRoute(
    page.name === MainRoutes.SEARCH_SCREEN ? { ...page, params: {}, actions } : { ...page, actions },
  );
}

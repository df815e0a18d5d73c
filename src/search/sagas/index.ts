import { SearchSagaActions, watchEvery, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { searchFromNavigationParamsSaga } from "./fromLink";
import { navigateToSearchSaga } from "./navigation";
import { navigateToRemarketingPageSaga } from "./remarketing";
import { refineSearchSaga } from "./search";

export { searchServiceSaga } from "./fetchPage";
export { navigateToSearchSaga, startSearchFlowBasedOnCategory } from "./navigation";

/** Searches are numbered: one that a newer search overtakes ends at its next step and stores nothing. */
export function* searchSagaRoot(): SagaGenerator<void> {
  yield* watchEvery(SearchSagaActions.REFINE_SEARCH, refineSearchSaga);
  yield* watchEvery(SearchSagaActions.SEARCH_FROM_NAVIGATION_PARAMS, searchFromNavigationParamsSaga);
  yield* watchLatest(SearchSagaActions.NAVIGATE_TO_SEARCH, navigateToSearchSaga);
  yield* watchLatest(SearchSagaActions.NAVIGATE_TO_REMARKING_PAGE, navigateToRemarketingPageSaga);
}

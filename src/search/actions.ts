import { SearchSagaActions } from "src/core";
import type { SearchParams } from "src/domain";
import type { SearchRouteParams } from "./types";

/** Searches with the change, wherever the person is. Page 1 begins a new list. */
export const refineSearch = (parameters: SearchParams) => ({
  type: SearchSagaActions.REFINE_SEARCH,
  parameters,
});

export const searchFromNavigationParams = (parameters: SearchRouteParams) => ({
  type: SearchSagaActions.SEARCH_FROM_NAVIGATION_PARAMS,
  parameters,
});

/** Searches with the change from page 1 and shows the results. With `replace` nothing of the current search stays. */
export const navigateToSearch = (parameters: SearchParams, { replace = false } = {}) => ({
  type: SearchSagaActions.NAVIGATE_TO_SEARCH,
  parameters,
  replace,
});

/** Shows the ad above others like it. */
export const navigateToRemarketingPage = (adExternalID: string) => ({
  type: SearchSagaActions.NAVIGATE_TO_REMARKING_PAGE,
  adExternalID,
  overrideSearchParams: true,
});

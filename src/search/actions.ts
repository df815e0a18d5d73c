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

/** Searches with the change from page 1 and shows the results. */
export const navigateToSearch = (parameters: SearchParams) => ({
  type: SearchSagaActions.NAVIGATE_TO_SEARCH,
  parameters,
});

/** Begins another search: of the current one only the place stays, unless a place is given, or null for everywhere. */
export const searchAnew = (parameters: SearchParams) => ({
  type: SearchSagaActions.NAVIGATE_TO_SEARCH,
  parameters,
  isAnew: true,
});

/** Shows the ad above others like it. */
export const navigateToRemarketingPage = (adExternalID: string) => ({
  type: SearchSagaActions.NAVIGATE_TO_REMARKING_PAGE,
  adExternalID,
  overrideSearchParams: true,
});

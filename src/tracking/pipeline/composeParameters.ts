import { selectCategoryHierarchy, selectFlatCategoryFieldsForFilters } from "src/categories/selectors";
import { type SearchRootState, selectCurrentSearchParams } from "src/search/engine";
import type { StateWithSession } from "src/session/types";
import { selectIsUserAgent } from "src/session/user/selectors";
import { getAppFlavor } from "../records/appFlavor";
import { getCategoryHierarchyData } from "../records/hierarchies";
import { transformSearchParamsForTracking } from "../records/transforms";
import { selectLocationData } from "../selectors";
import type { EventParameters, ParameterValue, TrackEventAction } from "../types";

export type TrackingState = SearchRootState & StateWithSession;

type Described = Pick<TrackEventAction, "trackedEvent" | "extraParams">;

export const computeCategoriesData = (state: object, categoryID: number): EventParameters =>
  getCategoryHierarchyData(selectCategoryHierarchy(state, categoryID));

function selectSearchData(state: TrackingState): EventParameters {
  const params = selectCurrentSearchParams(state);
  const fields = selectFlatCategoryFieldsForFilters(state, { categoryID: params.category?.id });
  return transformSearchParamsForTracking(params, fields);
}

/** All that is sent with an event, and the keys that steer what else is added to it. */
export function composeParameters(
  state: TrackingState,
  { trackedEvent: { parameters, selectors = {} }, extraParams }: Described,
): EventParameters {
  const selected = Object.entries(selectors).map(([name, selector]) => [name, selector(state as never)]);
  const composed: Record<string, ParameterValue> = {
    ...parameters,
    ...Object.fromEntries(selected),
    ...extraParams,
    "app-flavor": getAppFlavor(),
  };
  if (composed.skipUserLocationTracking !== true) {
    Object.assign(composed, selectLocationData(state));
  }
  if (composed.includeCurrentSearchParams === true) {
    Object.assign(composed, selectSearchData(state));
  }
  if (composed.categoryID) {
    Object.assign(composed, computeCategoriesData(state, Number(composed.categoryID)));
  }
  composed.is_agent = selectIsUserAgent(state) ? "yes" : "no";
  return composed;
}

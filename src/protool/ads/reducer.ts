import type { UnknownAction } from "redux";
import { actionsOfResource, createResourceReducer } from "src/api";
import { Resource, type RootState } from "src/core";

type State = RootState[typeof Resource.AGENCY_ADS];

export const ProToolAdsActions = actionsOfResource(Resource.AGENCY_ADS);

const { reducer } = createResourceReducer(Resource.AGENCY_ADS);

export function proToolAdsReducer(previous: State | undefined, action: UnknownAction): State {
  const state = reducer(previous, action);
  if (action.type !== ProToolAdsActions.APPEND || !state.data) {
    return state;
  }
  // An ad that was posted between two pages pushes the last one of the first page onto the second.
  const results = [...new Map(state.data.results.map((ad) => [ad.externalID, ad])).values()];
  return { ...state, data: { ...state.data, results } };
}

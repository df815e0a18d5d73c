import type { UnknownAction } from "redux";
import { createResourceReducer, ResourceActionStatus } from "src/api";
import { AdClosingReason, Resource, type RootState } from "src/core";
import { AdState, AdVirtualState } from "src/domain";
import { type AdClosedAction, MyAdsActions } from "./actions";

type State = RootState[typeof Resource.MY_ADS];

export const buyerUsersReducer = createResourceReducer(Resource.BUYER_USERS).reducer;
export const adModerationDetailsReducer = createResourceReducer(Resource.AD_MODERATION_DETAILS).reducer;

const { reducer: resourceReducer } = createResourceReducer(Resource.MY_ADS);

/** What closing changes in an ad. A deleted one stays until its list is fetched anew. */
export const changesOfClosing = {
  [AdClosingReason.SOLD]: { state: AdState.SOLD, virtualState: AdVirtualState.SOLD, stateMessage: null },
  [AdClosingReason.DEACTIVATE]: {
    state: AdState.INACTIVE,
    virtualState: AdVirtualState.DISABLED,
    stateMessage: null,
  },
  [AdClosingReason.DELETE]: {},
};

function markClosed(state: State, { adExternalID, reason }: AdClosedAction): State {
  const data = state.data && {
    ...state.data,
    results: state.data.results.map((ad) =>
      ad.externalID === adExternalID ? { ...ad, ...changesOfClosing[reason] } : ad,
    ),
  };
  return { ...state, data, creation: { status: ResourceActionStatus.SUCCESS, error: null } };
}

export function myAdsReducer(previous: State | undefined, action: UnknownAction): State {
  const state = resourceReducer(previous, action);
  switch (action.type) {
    case MyAdsActions.CLOSE_START:
      return { ...state, creation: { status: ResourceActionStatus.LOADING, error: null } };
    case MyAdsActions.CLOSE_SUCCESS:
      return markClosed(state, action as AdClosedAction);
    default:
      return state;
  }
}

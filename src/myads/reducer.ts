import type { UnknownAction } from "redux";
import { createResourceReducer, ResourceActionStatus } from "src/api";
import { AdClosingReason, Resource, type RootState } from "src/core";
import { AdState, AdVirtualState, type FullAd } from "src/domain";
import { type AdClosedAction, MyAdsActions } from "./actions";

type State = RootState[typeof Resource.MY_ADS];

export const buyerUsersReducer = createResourceReducer(Resource.BUYER_USERS).reducer;
export const adModerationDetailsReducer = createResourceReducer(Resource.AD_MODERATION_DETAILS).reducer;

const { reducer: resourceReducer } = createResourceReducer(Resource.MY_ADS);

/** What closing changes in an ad. */
export const changesOfClosing = {
  [AdClosingReason.SOLD]: { state: AdState.SOLD, virtualState: AdVirtualState.SOLD, stateMessage: null },
  [AdClosingReason.DEACTIVATE]: {
    state: AdState.INACTIVE,
    virtualState: AdVirtualState.DISABLED,
    stateMessage: null,
  },
  [AdClosingReason.DELETE]: {
    state: AdState.DELETED,
    virtualState: AdVirtualState.DISABLED,
    stateMessage: null,
  },
};

type Ads = NonNullable<State["data"]>;

/** A deleted ad leaves its place to the next one; the others stay where they are. */
function closeIn({ results, count, ...page }: Ads, { adExternalID, reason }: AdClosedAction): Ads {
  const isIt = ({ externalID }: FullAd) => externalID === adExternalID;
  return reason === AdClosingReason.DELETE && results.some(isIt)
    ? { ...page, results: results.filter((ad) => !isIt(ad)), count: count - 1 }
    : {
        ...page,
        results: results.map((ad) => (isIt(ad) ? { ...ad, ...changesOfClosing[reason] } : ad)),
        count,
      };
}

function markClosed(state: State, action: AdClosedAction): State {
  const data = state.data && closeIn(state.data, action);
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

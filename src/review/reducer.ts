import type { UnknownAction } from "redux";
import { createResourceReducer, type ResourceState } from "src/api";
import { Resource } from "src/core";
import { InAppReviewsActions, type ReviewAction } from "./actions";
import type { InAppReviewData } from "./types";

const { reducer: resourceReducer } = createResourceReducer(Resource.IN_APP_REVIEW);

function computeChange(action: ReviewAction): InAppReviewData | null {
  switch (action.type) {
    case InAppReviewsActions.ASK_FOR_REVIEW:
      return { reason: action.reason };
    case InAppReviewsActions.SET_SELECTED_OPTION:
      return { selectedOptionValue: action.value };
    case InAppReviewsActions.SET_MODAL_SHOWN:
      return { lastShownTimestamp: action.shownAt };
    case InAppReviewsActions.SUBMIT_REVIEW:
      return { submittedOptionValue: action.selectedValue };
    case InAppReviewsActions.CLEAR_SELECTED_OPTION:
      return { selectedOptionValue: null, reason: null };
    default:
      return null;
  }
}

export function inAppReviewsReducer(
  state: ResourceState<InAppReviewData, undefined> | undefined,
  action: UnknownAction,
): ResourceState<InAppReviewData, undefined> {
  const next = resourceReducer(state, action);
  const change = computeChange(action as ReviewAction);
  return change ? { ...next, data: { ...next.data, ...change } } : next;
}

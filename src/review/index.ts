export { askForReview, askForReviewOnAdView, InAppReviewsActions } from "./actions";
export { useCurrentOptionValue, useIsNegativeReview, useShownReason } from "./hooks";
export { inAppReviewsReducer } from "./reducer";
export { inAppReviewSaga } from "./sagas";

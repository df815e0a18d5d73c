import { createResourceActions } from "src/api";
import type { AppReviewValue, InAppReviewReason } from "src/domain";

export const InAppReviewsActions = Object.freeze({
  ...createResourceActions("INAPPREVIEW"),
  ASK_FOR_REVIEW: "INAPPREVIEW/ASK_FOR_REVIEW",
  ASK_FOR_REVIEW_AD_VIEW: "INAPPREVIEW/ASK_FOR_REVIEW_AD_VIEW",
  SET_SELECTED_OPTION: "INAPPREVIEW/SET_SELECTED_OPTION",
  SET_MODAL_SHOWN: "INAPPREVIEW/SET_MODAL_SHOWN",
  SUBMIT_REVIEW: "INAPPREVIEW/SUBMIT_REVIEW",
  CLEAR_SELECTED_OPTION: "INAPPREVIEW/CLEAR_SELECTED_OPTION",
} as const);

/** Called at a moment of success; whether the user is really asked depends on earlier answers. */
export const askForReview = (reason: InAppReviewReason) => ({
  type: InAppReviewsActions.ASK_FOR_REVIEW,
  reason,
});
/** Called once each time that the page of an ad opens. */
export const askForReviewOnAdView = () => ({ type: InAppReviewsActions.ASK_FOR_REVIEW_AD_VIEW });

export const setSelectedOption = (value: AppReviewValue) => ({
  type: InAppReviewsActions.SET_SELECTED_OPTION,
  value,
});
export const setModalShown = (shownAt: number) => ({ type: InAppReviewsActions.SET_MODAL_SHOWN, shownAt });
export const submitReview = (reviewText: string, selectedValue: AppReviewValue) => ({
  type: InAppReviewsActions.SUBMIT_REVIEW,
  reviewText,
  selectedValue,
});
export const clearSelectedOption = () => ({ type: InAppReviewsActions.CLEAR_SELECTED_OPTION });

export type ReviewAction = ReturnType<
  | typeof askForReview
  | typeof setSelectedOption
  | typeof setModalShown
  | typeof submitReview
  | typeof clearSelectedOption
>;

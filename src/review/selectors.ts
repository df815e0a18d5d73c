import { createResourceSelector } from "src/api";
import { Resource } from "src/core";
import { InAppReviewUtils } from "src/domain";

export const selectInAppReviewData = createResourceSelector(Resource.IN_APP_REVIEW);

export const selectCurrentOptionValue = (state: object) => selectInAppReviewData(state)?.selectedOptionValue;
export const selectIsNegativeReview = (state: object): boolean =>
  InAppReviewUtils.isNegativeReview(selectCurrentOptionValue(state));
export const selectShownReason = (state: object) => selectInAppReviewData(state)?.reason;

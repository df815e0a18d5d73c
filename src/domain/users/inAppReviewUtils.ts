/*
 * Tells whether a review counts as negative: neutral does, a missing one does not.
 */
import { AppReviewValue } from "../constants";

export const InAppReviewUtils = {
  isNegativeReview: (value: AppReviewValue | null | undefined): boolean =>
    Boolean(value) && Number(value) <= AppReviewValue.NEUTRAL,
};

import { differenceInDays } from "date-fns/differenceInDays";
import { InAppReviewUtils } from "src/domain";
import type { InAppReviewData } from "./types";

const defaultLimits = {
  /** In days. */
  daysSinceInstall: 3,
  positiveReviewWaitingDays: 180,
  negativeReviewWaitingDays: 90,
  noReviewWaitingDays: 30,
  /** Ad pages that lead to one prompt in a run of the app; 0 to none. */
  adViewCount: 3,
};
type ReviewLimits = typeof defaultLimits;

export const withDefaultLimits = (limits: Partial<ReviewLimits>): ReviewLimits => ({
  ...defaultLimits,
  ...limits,
});

/** People are asked when they know the app, and are left in peace for a while after each time. */
export function isTimeToAsk(
  { firstTouchedTimestamp, lastShownTimestamp, submittedOptionValue }: InAppReviewData,
  limits: ReviewLimits,
  now: number,
): boolean {
  if (!firstTouchedTimestamp || differenceInDays(now, firstTouchedTimestamp) < limits.daysSinceInstall) {
    return false;
  }
  if (!lastShownTimestamp) {
    return true;
  }
  const answered = InAppReviewUtils.isNegativeReview(submittedOptionValue)
    ? limits.negativeReviewWaitingDays
    : limits.positiveReviewWaitingDays;
  const waitingDays = submittedOptionValue ? answered : limits.noReviewWaitingDays;
  return differenceInDays(now, lastShownTimestamp) >= waitingDays;
}

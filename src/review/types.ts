import type { Resource } from "src/core";
import type { AppReviewValue, InAppReviewReason } from "src/domain";

/** When the app was first used and how the review prompt was answered; times in milliseconds. */
export interface InAppReviewData {
  readonly firstTouchedTimestamp?: number;
  readonly lastShownTimestamp?: number | null;
  /** Chosen in the open modal. */
  readonly selectedOptionValue?: AppReviewValue | null;
  readonly reason?: InAppReviewReason | null;
  /** The last answer. */
  readonly submittedOptionValue?: AppReviewValue | null;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.IN_APP_REVIEW]: { data: InAppReviewData };
  }
}

/*
 * Turns the times and waiting days of ads into translated texts. The times come in seconds while
 * the formatters take milliseconds, so they are multiplied by 1000 on the way. A missing time
 * becomes an empty string, which callers can test to leave the line out.
 */
import { _, formatShortDate, formatTimestamp } from "src/core";
import { AdVirtualState, type FullAd } from "src/domain";

/** Empty for an ad that lacks the time, as one that was never live does. */
export const formatSeconds = (seconds: number | null | undefined, pattern: string): string =>
  seconds ? formatTimestamp(seconds * 1000, pattern) : "";

/**
 * The plural form is picked by the rules of the language, and # becomes the number: in English 1
 * gives "Wait 1 day" and 3 gives "Wait 3 days" through the other form. The two, few and many forms
 * serve languages that tell these apart.
 */
export const describeWaitForFreePost = (daysUntilNextFreePost: number) =>
  _(
    "Wait {daysUntilNextFreePost, plural, one {# day} two {# days} other {# days} few {# days} many {# days}} to post for free or pay to post now",
    { daysUntilNextFreePost },
  );

/** Since or until when the ad is in its state; empty when it lacks that time. */
export function describeDates({ virtualState, createdAt, updatedAt, expiresAt }: FullAd): string {
  // The labels are taken by position, so their order must match the times below. A time of
  // 1700000000 seconds is formatted as 1700000000000 milliseconds; null, undefined and also 0 give
  // an empty label.
  const [createdDateLabel = "", updatedDateLabel = "", expiredDateLabel = ""] = [
    createdAt,
    updatedAt,
    expiresAt,
  ].map((time) => (time ? formatShortDate(time * 1000) : ""));
  // Each branch tests the label it is about: an empty one is returned as it is, so no sentence
  // with a gap in place of that date comes out.
  switch (virtualState) {
    case AdVirtualState.ACTIVE:
    case AdVirtualState.FEATURED:
    case AdVirtualState.ELITE:
      return (
        expiredDateLabel &&
        _("Active from {createdDateLabel} to {expiredDateLabel}", { createdDateLabel, expiredDateLabel })
      );
    // The time of the last update serves as the time of disabling, and likewise as that of the
    // sale further down.
    case AdVirtualState.DISABLED:
      return updatedDateLabel && _("Disabled on {updatedDateLabel}", { updatedDateLabel });
    case AdVirtualState.EXPIRED:
    case AdVirtualState.OUTDATED:
      return expiredDateLabel && _("Expired on {expiredDateLabel}", { expiredDateLabel });
    case AdVirtualState.SOLD:
      return updatedDateLabel && _("Marked as sold on {updatedDateLabel}", { updatedDateLabel });
    // Takes in every state not named above, among them the two moderation rejects, and falls back
    // on the time of creation.
    default:
      return createdDateLabel && _("Created on {createdDateLabel}", { createdDateLabel });
  }
}

import { subMonths } from "date-fns";
import { _, countDaysSince, formatShortDate, formatTimestamp, now, parseToZonedDateTime } from "src/core";
import type { UserVerification } from "src/domain";

export const formatExpiry = ({ expiresAt }: UserVerification) =>
  expiresAt ? formatTimestamp(expiresAt, "dd/MM/yyyy") : "";

/** True from a month before the expiry on; never without a readable expiry. */
export const isAlmostExpiredVerification = ({ expiresAt }: UserVerification): boolean =>
  Boolean(expiresAt) && now() >= subMonths(parseToZonedDateTime(expiresAt ?? ""), 1).getTime();

/** When a request was sent, no more exactly than needed. */
export function computeTime(submittedAt: UserVerification["submittedAt"]): string {
  if (!submittedAt) {
    return "";
  }
  return countDaysSince(submittedAt) === 0 ? _("today") : formatShortDate(submittedAt, "d MMM");
}

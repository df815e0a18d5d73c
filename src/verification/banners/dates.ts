import { differenceInCalendarDays, differenceInCalendarYears } from "date-fns";
import { _, formatTimestamp } from "src/core";
import type { UserVerification } from "src/domain";

const readDate = (text: string | null | undefined) => new Date(text ?? Number.NaN);

export const formatExpiry = ({ expiresAt }: UserVerification) =>
  formatTimestamp(readDate(expiresAt).getTime(), "dd/MM/yyyy");

/** True from a month before the expiry on; never without a readable expiry. */
export function isAlmostExpiredVerification({ expiresAt }: UserVerification, now = Date.now()): boolean {
  const warnFrom = readDate(expiresAt);
  return now >= warnFrom.setMonth(warnFrom.getMonth() - 1);
}

/** When a request was sent, no more exactly than needed. */
export function computeTime(submittedAt: UserVerification["submittedAt"], now = Date.now()): string {
  const date = readDate(submittedAt);
  if (differenceInCalendarYears(now, date) > 0) {
    return formatTimestamp(date.getTime(), "d MMM yyyy");
  }
  return differenceInCalendarDays(now, date) > 0 ? formatTimestamp(date.getTime(), "d MMM") : _("today");
}

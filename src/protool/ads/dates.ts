import { countDaysUntil, formatShortDate } from "src/core";
import type { FullAd } from "src/domain";
import { formatSeconds } from "src/myads/list";

const SOON = 5;

export const formatDates = ({ createdAt, updatedAt, expiresAt }: FullAd) => ({
  createdDateLabel: formatSeconds(createdAt, "dd MMM yyyy"),
  expiredDateLabel: expiresAt ? formatShortDate(expiresAt * 1000) : "",
  updatedDateLabel: formatSeconds(updatedAt, "dd MMM yyyy"),
  expiredLabel: formatSeconds(expiresAt, "dd MMM yyyy"),
});

export const expiresSoon = ({ expiresAt }: FullAd): boolean =>
  Boolean(expiresAt) && countDaysUntil(expiresAt * 1000) <= SOON;

/** A period without an end stops after its first date. */
export const withoutOpenEnd = (period: string): string => period.replace(/\s*-\s*$/, "");

import { addDays } from "date-fns/addDays";
import { createSelector } from "reselect";
import { countDaysToWait, parseToZonedDateTime, type RootState } from "src/core";
import type { AdLimit } from "src/domain";
import { findFreeLimitUsageByAd, type LimitedAd } from "./findFreeLimitUsageByAd";

interface OfAd {
  ad: LimitedAd;
}

export const selectAdLimits = (state: RootState): readonly AdLimit[] | null => state.adLimits.data;

export const selectFreeAdLimitsByAd = createSelector(
  [selectAdLimits, (_: RootState, { ad }: OfAd) => ad],
  findFreeLimitUsageByAd,
);

export const hasFreePost = (limit: AdLimit | undefined): boolean =>
  limit !== undefined && limit.usedQuota < limit.quota;

export const selectCanPostAdForFree = (state: RootState, props: OfAd): boolean =>
  hasFreePost(selectFreeAdLimitsByAd(state, props));

/** Whole days after which a post is free for certain; null when there is nothing to wait for. */
export function daysUntilNextFreePost(limit: AdLimit | undefined): number | null {
  if (!limit?.firstUsedAt || hasFreePost(limit)) {
    return null;
  }
  return countDaysToWait(addDays(parseToZonedDateTime(limit.firstUsedAt), limit.durationInDays)) || null;
}

export const selectDurationUntilNextFreePostByAd = (state: RootState, props: OfAd): number | null =>
  daysUntilNextFreePost(selectFreeAdLimitsByAd(state, props));

import { useIsAwaited } from "src/api";
import { _, Resource, useSelector } from "src/core";
import type { LimitedAd } from "./findFreeLimitUsageByAd";
import {
  selectAdLimits,
  selectCanPostAdForFree,
  selectDurationUntilNextFreePostByAd,
  selectFreeAdLimitsByAd,
} from "./selectors";

export const useAdLimits = () => useSelector(selectAdLimits);

export const useAdLimitsUsageByAd = (ad: LimitedAd) =>
  useSelector((state) => selectFreeAdLimitsByAd(state, { ad }));

export const useAdLimitsUsageByCategory = (externalID: string | undefined) =>
  useAdLimits()?.find(({ category }) => category.externalID === externalID);

export const useDurationUntilNextFreePostByAd = (ad: LimitedAd) =>
  useSelector((state) => selectDurationUntilNextFreePostByAd(state, { ad }));

export const useCanPostAdForFree = (ad: LimitedAd) =>
  useSelector((state) => selectCanPostAdForFree(state, { ad }));

export const useIsLoadingAdLimits = () => useIsAwaited(Resource.AD_LIMITS);

/** What the seller of an ad beyond the free ones can do: wait, or pay. */
export function useLimitedAdMessages(ad: LimitedAd): { title: string; subtitle: string } {
  const limit = useAdLimitsUsageByAd(ad);
  const daysUntilNextFreePost = useDurationUntilNextFreePostByAd(ad);
  if (!limit?.usedQuota || daysUntilNextFreePost === null) {
    return {
      title: _("Pay to post now"),
      subtitle: _("There are no free ads for this category. Pay to post now"),
    };
  }
  const waitDays = _(
    "{daysUntilNextFreePost, plural, one {# day} other {# days} two {# days} few {# days} many {# days}}",
    { daysUntilNextFreePost },
  );
  return {
    title: _("Wait {waitDays} to post or pay to post now", { waitDays }),
    subtitle: _("No more free ads for this category. Wait {waitDays} to post for free or pay to post now", {
      waitDays,
    }),
  };
}

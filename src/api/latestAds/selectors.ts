import type { Ad } from "src/domain";
import { bringUpToDate, timeOf } from "./merge";
import type { LatestAds } from "./reducer";

declare module "src/core/state/types" {
  interface RootState {
    latestAds: LatestAds;
  }
}

const merged = new WeakMap<Ad, { newest: Ad; result: Ad }>();

/** One object for each pair of records, so that nothing draws again without a reason. */
function mergeOnce<Held extends Ad>(ad: Held, newest: Ad): Held {
  const known = merged.get(ad);
  if (known?.newest === newest) {
    return known.result as Held;
  }
  const result = bringUpToDate(ad, newest);
  merged.set(ad, { newest, result });
  return result;
}

export const selectNewestAd = ({ latestAds }: { latestAds: LatestAds }, externalID: string): Ad | undefined =>
  latestAds.get(externalID);

/** The ad as the newest answer had it, whichever screen asked for that; else the given record. */
export function selectLatestAd<Held extends Ad | null | undefined>(
  { latestAds }: { latestAds: LatestAds },
  ad: Held,
): Held {
  const newest = ad && latestAds.get(ad.externalID);
  return ad && newest && newest !== ad && timeOf(newest) > timeOf(ad) ? mergeOnce(ad, newest) : ad;
}

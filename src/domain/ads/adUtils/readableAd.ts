import type { AdFormat, AdVirtualState } from "../../constants";
import type { ExtraFieldValue, FullAd, LiteAd } from "../../types";

/** What the helpers read of an ad of either format; any field may be missing. */
export type ReadableAd = Partial<Omit<LiteAd, "format"> & Omit<FullAd, "format">> & { format?: AdFormat };
export type MaybeAd = ReadableAd | null | undefined;

export const extraFieldOf = (ad: MaybeAd, attribute: string): ExtraFieldValue | undefined =>
  ad?.extraFields?.[attribute];

/** Whether the ad has the attribute, whatever its value. */
export const hasExtraField = (ad: MaybeAd, attribute: string): boolean =>
  ad?.extraFields !== undefined && ad.extraFields !== null && attribute in ad.extraFields;

export const hasVirtualState = (ad: MaybeAd, states: readonly AdVirtualState[]): boolean =>
  states.some((state) => state === ad?.virtualState);

interface Levelled {
  level: number;
}

/** The deepest entry of a path; of several on the same level, the last. */
export const deepestOf = <Entry extends Levelled>(
  path: readonly Entry[] | null | undefined,
): Entry | undefined =>
  path?.reduce((deepest, entry) => (deepest.level > entry.level ? deepest : entry), path[0] as Entry);

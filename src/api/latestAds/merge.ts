import { type Ad, AdFormat, transformFullAdToLiteAd } from "src/domain";

/** What a search hit tells of an ad as well as its full record does. */
function pickShared(ad: Ad) {
  const { title, price, state, virtualState, product, activeProducts, productInfo } = ad;
  const { extraFields, formattedExtraFields, updatedAt, expiresAt } = ad;
  return {
    title,
    price,
    state,
    virtualState,
    product,
    activeProducts,
    productInfo,
    extraFields,
    formattedExtraFields,
    updatedAt,
    expiresAt,
  };
}

/** The record in its own format, with what the newer one says. */
export function bringUpToDate<Held extends Ad>(held: Held, newer: Ad): Held {
  if (held.format === newer.format) {
    return { ...held, ...newer };
  }
  return newer.format === AdFormat.FULL
    ? { ...held, ...transformFullAdToLiteAd(newer) }
    : { ...held, ...pickShared(newer) };
}

/** A date that could not be read is missing, and counts as the oldest. */
export const timeOf = ({ updatedAt }: Partial<Ad>): number => updatedAt ?? 0;

/** When two records were updated at the same moment, the fuller one wins; when both are equally full, the later answer does. */
export const isNewer = (ad: Ad, held: Ad): boolean =>
  timeOf(ad) > timeOf(held) ||
  (timeOf(ad) === timeOf(held) && (ad.format === AdFormat.FULL || held.format === AdFormat.LITE));

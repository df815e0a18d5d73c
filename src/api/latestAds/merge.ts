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

/** Of two records of one moment the full one says more; of two alike the later answer holds. */
export const isNewer = (ad: Ad, held: Ad): boolean =>
  ad.updatedAt > held.updatedAt ||
  (ad.updatedAt === held.updatedAt && (ad.format === AdFormat.FULL || held.format === AdFormat.LITE));

import { countDaysUntil, now, type Translator } from "src/core";
import { AdProduct, AdVirtualState, ProductType } from "../../constants";
import type { ActiveProduct } from "../../types";
import { isActiveAd } from "./adStates";
import type { MaybeAd } from "./readableAd";

const DAYS_THAT_COUNT_AS_SOON = 5;

export const isUpgraded = (ad: MaybeAd): boolean => Boolean(ad?.activeProducts);
export const isFeaturedAd = (ad: MaybeAd): boolean => ad?.product === AdProduct.FEATURED;
export const isEliteAd = (ad: MaybeAd): boolean => ad?.product === AdProduct.ELITE;
export const isAutoBoosted = (ad: MaybeAd): boolean => Boolean(ad?.activeProducts?.auto_refresh_ad);

const AD_PRODUCTS: Readonly<Partial<Record<ProductType, AdProduct>>> = {
  [ProductType.ELITE]: AdProduct.ELITE,
  [ProductType.FEATURED]: AdProduct.FEATURED,
  [ProductType.AUTO_REFRESH_AD]: AdProduct.AUTOBOOST,
};

export const productTypeToAdProduct = (type: ProductType | null | undefined): AdProduct | undefined =>
  type ? AD_PRODUCTS[type] : undefined;

/** When a product that the ad shows now was applied and when it ends, in seconds. */
export function getProductExpiryDate(ad: MaybeAd, product: AdProduct): Partial<ActiveProduct> {
  const products = ad?.activeProducts;
  let active: ActiveProduct | undefined;
  if (product === AdProduct.ELITE && ad?.virtualState === AdVirtualState.ELITE) {
    active = products?.elite_ad;
  } else if (product === AdProduct.FEATURED && ad?.virtualState === AdVirtualState.FEATURED) {
    active = products?.featured_ad;
  } else if ((product === AdProduct.AUTOBOOST || product === AdProduct.BTT) && isActiveAd(ad)) {
    active = products?.auto_refresh_ad;
  }
  return active ? { expiresAt: active.expiresAt, appliedAt: active.appliedAt } : {};
}

export function getDaysLeftOfProduct(ad: MaybeAd, product: AdProduct): number | undefined {
  const { expiresAt } = getProductExpiryDate(ad, product);
  return expiresAt && expiresAt * 1000 >= now() ? countDaysUntil(expiresAt * 1000) : undefined;
}

interface DaysLeftLabel {
  text: string;
  expiresSoon: boolean;
}

export const getDaysLeftOfProductLabel = (days: number, i18n: Translator): DaysLeftLabel => ({
  text:
    days === 0
      ? i18n._("expires today")
      : i18n._(
          "{daysLeftOfProduct, plural, one {# day left} two {# days left} other {# days left} few {# days left} many {# days left}}",
          { daysLeftOfProduct: days },
        ),
  expiresSoon: days <= DAYS_THAT_COUNT_AS_SOON,
});

/** How long the ad keeps a product; nothing once it has ended. */
export function getAdStateProductHint(
  ad: MaybeAd,
  i18n: Translator,
  product: AdProduct,
): DaysLeftLabel | undefined {
  const days = getDaysLeftOfProduct(ad, product);
  return days === undefined ? undefined : getDaysLeftOfProductLabel(days, i18n);
}

export const getFeaturedAdRemainingDays = (ad: MaybeAd): number | undefined =>
  ad?.productInfo ? countDaysUntil(ad.productInfo.expiresAt * 1000) : undefined;

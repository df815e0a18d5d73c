/*
 * Turns the products inside credit-priced bundles into labels, icon names and the status an ad
 * gets from them. The checks rest on one test, whether a cost's bundle holds a product of a given
 * type, and the ranked list of promotions decides which one is named when several are present.
 * Texts come from the translator that the caller passes in, so they follow its language.
 */
import type { Translator } from "src/core";
import { ProductType } from "../constants";
import type { AdProductCreditCost, ProductBundle } from "../types";

/** The promotions that credits buy, the one that outshines the others first. */
const PROMOTIONS = [ProductType.ELITE, ProductType.FEATURED, ProductType.AUTO_REFRESH_AD] as const;

/**
 * One matching product is enough, so a mixed bundle is of several types at once.
 */
const isOfType = (cost: AdProductCreditCost, type: ProductType): boolean =>
  cost.productBundle.products.some((product) => product.type === type);

/**
 * The outer search runs over the promotions, not the costs, so rank decides and the order of the
 * costs does not: featured followed by elite still gives elite. Null means that no cost holds a
 * promotion.
 */
const getProductFromAdProductCreditCosts = (
  costs: readonly AdProductCreditCost[],
): (typeof PROMOTIONS)[number] | null =>
  PROMOTIONS.find((promotion) => costs.some((cost) => isOfType(cost, promotion))) ?? null;

/**
 * A type without a label of its own, like a missing one, gives an empty string rather than null,
 * so the result can go straight into a text.
 */
function adProductLabel(type: ProductType | null | undefined, i18n: Translator): string {
  switch (type) {
    case ProductType.ELITE:
      return i18n._("Elite");
    case ProductType.FEATURED:
      return i18n._("Featured");
    case ProductType.LIMIT_BUMP:
      return i18n._("Post Ad");
    case ProductType.AUTO_REFRESH_AD:
      return i18n._("Auto Boost");
    default:
      return "";
  }
}

export const CreditsUtils = {
  isOfType,
  isLimitAdProduct: (cost: AdProductCreditCost): boolean => isOfType(cost, ProductType.LIMIT_BUMP),
  isEliteAdProduct: (cost: AdProductCreditCost): boolean => isOfType(cost, ProductType.ELITE),
  isFeaturedAdProduct: (cost: AdProductCreditCost): boolean => isOfType(cost, ProductType.FEATURED),
  isAutoBoostedAdProduct: (cost: AdProductCreditCost): boolean => isOfType(cost, ProductType.AUTO_REFRESH_AD),
  adProductLabel,

  /** One line that names the products of the bundle, the promotion first. */
  cartSummaryLabel: (cost: AdProductCreditCost, i18n: Translator): string =>
    cost.productBundle.products
      .map(({ type, durationDays }) => {
        const productTypeLabel = adProductLabel(type, i18n);
        // A posted ad is named without a duration, even where the product carries one. For the
        // others, 7 days gives "Featured for 7 days". The reversal further down works on the new
        // array that map made, so the bundle keeps its order.
        return type === ProductType.LIMIT_BUMP
          ? productTypeLabel
          : i18n._("{productTypeLabel} for {duration}", {
              productTypeLabel,
              duration: i18n._("{0, plural, one {# day} other {# days} few {# days} many {# days}}", {
                0: durationDays,
              }),
            });
      })
      .reverse()
      .join(i18n._(" & ")),

  // Takes the first match in the bundle's own order; elite has no precedence over featured here,
  // unlike in the ranked promotions.
  getPromoteProductFromBundle: (bundle: ProductBundle): ProductType | undefined =>
    bundle.products.find(({ type }) => type === ProductType.FEATURED || type === ProductType.ELITE)?.type,

  /** The name of the product's icon. */
  iconForProduct(type: ProductType | null | undefined): string {
    if (type === ProductType.ELITE) {
      return "elite-ad-package";
    }
    // Types other than elite and featured share the last icon, and so do null and undefined.
    return type === ProductType.FEATURED ? "feature-ad-package" : "post-more-ads";
  },

  getProductFromAdProductCreditCosts,

  /** What the ad has become once the credits were spent. */
  adStatusLabelFromConsumedCredits(costs: readonly AdProductCreditCost[], i18n: Translator): string | null {
    // Posting comes before any promotion: a bundle of ad_limit_bump and featured_ad reads
    // "Posted", not "Featured".
    if (costs.some((cost) => isOfType(cost, ProductType.LIMIT_BUMP))) {
      return i18n._("Posted");
    }
    switch (getProductFromAdProductCreditCosts(costs)) {
      case ProductType.ELITE:
        return i18n._("Elite");
      case ProductType.FEATURED:
        return i18n._("Featured");
      case ProductType.AUTO_REFRESH_AD:
        return i18n._("Auto Boosted");
      default:
        return null;
    }
  },
};

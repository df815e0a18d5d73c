/*
 * Classifies package offers by the types of the items they contain, and tells whether an offer
 * suits a given ad. Small factories build the tests: all items of certain types, at least one of a
 * type, or a bundle of several items. The group key comes from running those tests in a fixed
 * order, since an offer can pass more than one. The tests read the item types alone; durations and
 * the ad check use the full offer.
 */
import { AdVirtualState, PackageGroupKey, PackageType } from "../constants";
import type { LiteAd, PackageOffer, ProductItem } from "../types";

/** An offer, or anything that carries a package, such as an order's offer. */
interface WithPackage {
  productPackage: { productItems: readonly Pick<ProductItem, "type">[] };
}

const UPGRADE_PACKAGE_TYPES: readonly PackageType[] = [
  PackageType.ELITE_AD,
  PackageType.FEATURED_AD,
  PackageType.REFRESH_AD,
  PackageType.AUTO_REFRESH_AD,
  PackageType.AUTO_REFRESH_CATEGORY,
];
/**
 * A single upgrade leaves out the type that covers a whole category.
 */
const SINGLE_UPGRADE_PACKAGE_TYPES = UPGRADE_PACKAGE_TYPES.filter(
  (type) => type !== PackageType.AUTO_REFRESH_CATEGORY,
);
const REFRESH_PACKAGES: readonly PackageType[] = [PackageType.REFRESH_AD];

const typesOf = (offer: WithPackage): PackageType[] =>
  offer.productPackage.productItems.map(({ type }) => type);

/** Whether every item is of one of the types; so is an offer without items. */
const hasOnly =
  (...types: readonly PackageType[]) =>
  (offer: WithPackage): boolean =>
    typesOf(offer).every((type) => types.includes(type));

/**
 * Other items may stand beside the type; an offer without items fails, unlike with hasOnly.
 */
const hasSome =
  (type: PackageType) =>
  (offer: WithPackage): boolean =>
    typesOf(offer).includes(type);

/**
 * Asks for more than one item, each of a listed type, but not for one of each: two featured_ad
 * items also pass as limit and featured. The length check keeps out single items and empty offers.
 */
const isBundleOf =
  (...types: readonly PackageType[]) =>
  (offer: WithPackage): boolean =>
    typesOf(offer).length > 1 && hasOnly(...types)(offer);

/**
 * This broad test stands late among the groups, after the bundles. ad_limit_bump with elite_ad
 * passes no earlier test and so falls to it, giving the limit group.
 */
const isLimitPackage = hasSome(PackageType.AD_LIMIT_BUMP);
/**
 * An offer without items passes too, and as this test comes first among the groups, such an offer
 * lands in the limit group.
 */
const isExclusivelyLimitPackage = hasOnly(PackageType.AD_LIMIT_BUMP);
const isFeatureAd = hasOnly(PackageType.FEATURED_AD);
const isEliteAd = hasOnly(PackageType.ELITE_AD);
/**
 * One refresh item is enough, so elite_ad with refresh_ad belongs to boost to top.
 */
const isBoostToTop = hasSome(PackageType.REFRESH_AD);
const isAutoBoostToTop = hasOnly(PackageType.AUTO_REFRESH_AD, PackageType.AUTO_REFRESH_CATEGORY);
const isLimitAndFeatured = isBundleOf(PackageType.AD_LIMIT_BUMP, PackageType.FEATURED_AD);
const isPostMoreAndAutoBoost = isBundleOf(PackageType.AUTO_REFRESH_AD, PackageType.AD_LIMIT_BUMP);

/** The first test that an offer passes names its group. */
const GROUPS: readonly [test: (offer: WithPackage) => boolean, key: PackageGroupKey][] = [
  [isExclusivelyLimitPackage, PackageGroupKey.LIMIT],
  [isLimitAndFeatured, PackageGroupKey.LIMIT_AND_FEATURED],
  [isPostMoreAndAutoBoost, PackageGroupKey.LIMIT_AND_AUTOBOOST],
  [isFeatureAd, PackageGroupKey.FEATURED],
  [isBoostToTop, PackageGroupKey.BOOST_TO_TOP],
  [isAutoBoostToTop, PackageGroupKey.AUTOBOOST],
  [isLimitPackage, PackageGroupKey.LIMIT],
  [isEliteAd, PackageGroupKey.ELITE],
];

const getItems = (offer: PackageOffer): ProductItem[] => offer.productPackage.productItems;

/**
 * Where a type occurs twice, the first item stands for both.
 */
const getFirstProductItemOfType = (offer: PackageOffer, type: PackageType): ProductItem | undefined =>
  getItems(offer).find((item) => item.type === type);

/**
 * A match at any level of the path counts, so an ID of a parent category or region covers the ads
 * beneath it.
 */
const hasExternalID = (path: readonly { externalID: string }[], externalID: string): boolean =>
  path.some((entry) => entry.externalID === externalID);

export const PackageUtils = {
  UPGRADE_PACKAGE_TYPES,
  SINGLE_UPGRADE_PACKAGE_TYPES,
  REFRESH_PACKAGES,
  getItems,
  // Undefined for an offer without items.
  getFirstProductItem: (offer: PackageOffer): ProductItem | undefined => getItems(offer)[0],
  getFirstProductItemOfType,
  isUpgradePackage: hasOnly(...UPGRADE_PACKAGE_TYPES),
  isLimitPackage,
  isExclusivelyLimitPackage,
  isFeatureAd,
  isEliteAd,
  isBoostToTop,
  isAutoBoostToTop,
  isLimitAndFeatured,
  isPostMoreAndAutoBoost,
  isApplicableForEntireCategory: hasSome(PackageType.AUTO_REFRESH_CATEGORY),

  /** How many days each kind of product in the offer lasts, in the order of the types. */
  computeBundleGroupKeyByDuration(offer: PackageOffer): Partial<Record<PackageType, number>> {
    const durations: Partial<Record<PackageType, number>> = {};
    // Going through the enum instead of the items fixes the order of the keys, whatever the order
    // of the items.
    for (const type of Object.values(PackageType)) {
      const duration = getFirstProductItemOfType(offer, type)?.duration;
      // A duration of 0 is left out just like a missing one, so a key that is present has a real
      // length.
      if (duration) {
        durations[type] = duration;
      }
    }
    return durations;
  },

  // Null when no test passes, as for featured_ad with elite_ad: neither type is alone, and no
  // bundle covers the pair.
  computePackageGroupKey: (offer: WithPackage): PackageGroupKey | null =>
    GROUPS.find(([test]) => test(offer))?.[1] ?? null,

  /** The value proposition without its markup. */
  cleanValueProposition: (offer: PackageOffer): string =>
    (offer.productPackage.valueProposition ?? "").replace(/<[^>]+>/g, ""),

  isPackageApplicableForAd(
    offer: PackageOffer,
    ad: Pick<LiteAd, "category" | "location" | "virtualState">,
  ): boolean {
    // An ad that is featured already gains nothing from an offer of featured items only; a mixed
    // offer goes on to the checks below.
    if (ad.virtualState === AdVirtualState.FEATURED && isFeatureAd(offer)) {
      return false;
    }
    const { categoryID, locationID } = offer;
    // The category is required and the location optional: an offer without a categoryID applies to
    // no ad, while one without a locationID applies everywhere.
    return (
      Boolean(categoryID) &&
      hasExternalID(ad.category, String(categoryID)) &&
      (!locationID || hasExternalID(ad.location, locationID))
    );
  },
};

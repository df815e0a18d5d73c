/*
 * Works out which promotion packages can be bought, for what category and place, and at what
 * price. Identifiers are read into an Offered, which joins a package with its place, and
 * offerDocument turns that into what the app shows. Lists are made by filtering the fixed
 * packages, either for a category and place or for one ad and its present state. The last function
 * tells whether a purchase can be used now.
 */
import type { PackageOffer, PackageType } from "src/domain";
import type { Ad, Purchase } from "../store/index.ts";
import { offerID, PACKAGES, type PackageSeed } from "../store/packages.ts";
import type { Desk } from "./desk.ts";
import { productOf } from "./documents/ads.ts";
import type { Language } from "./language.ts";

/** How much dearer it is to promote a home or a car. */
const PRICE_FACTORS: Record<string, number> = { properties: 2.5, vehicles: 2 };
/** Top-level categories whose catalogue holds only some kinds of product. */
const NARROW_CATALOGUES: Record<string, readonly string[]> = {
  services: [],
  pets: ["elite_ad", "auto_refresh_ad", "auto_refresh_category"],
};
/**
 * Stands in when the path of an ad's location is empty.
 */
const COUNTRY = "0-1";

export interface Offered {
  pack: PackageSeed;
  categoryID: string;
  locationID: string;
}

export function readOffer({ catalogue }: Desk, id: string): Offered | null {
  // An id has three parts joined by underscores: package, category and location. Missing parts
  // become empty text and then have to pass the lookup below like any other.
  const [packageID, categoryID = "", locationID = ""] = id.split("_");
  const pack = PACKAGES.find((candidate) => String(candidate.packageID) === packageID);
  // Both the category and the location must be in the catalogue; if either is unknown, the whole
  // offer is null.
  const isKnown = catalogue.categories.find(categoryID) && catalogue.locations.find(locationID);
  return pack && isKnown ? { pack, categoryID, locationID } : null;
}

/**
 * Prices and restrictions depend on the top-level category, so the first step of the path is
 * taken. An unknown category gives empty text, which matches no entry in the tables above.
 */
const topSlugOf = ({ catalogue }: Desk, categoryID: string): string => {
  const category = catalogue.categories.find(categoryID);
  return (category && catalogue.categories.pathOf(category.id)[0]?.slug) ?? "";
};

/**
 * Multiplying by a factor can leave more than two decimals: 3.333 becomes 3.33.
 */
export const roundCents = (price: number) => Math.round(price * 100) / 100;

export function offerDocument(
  desk: Desk,
  { pack, categoryID, locationID }: Offered,
  language: Language,
): PackageOffer {
  // The factor applies to the price and the discount alike. A package for 10, discounted to 8,
  // costs 20 and 16 under vehicles; categories without an entry keep the plain prices.
  const factor = PRICE_FACTORS[topSlugOf(desk, categoryID)] ?? 1;
  const name = pack.name[language];
  // Item ids come from the package: package 12 has items 120, 121 and so on. They are distinct
  // across packages as long as none holds more than ten items.
  return {
    packageOfferID: offerID(pack.packageID, categoryID, locationID),
    price: roundCents(pack.price * factor),
    discountPrice: pack.discountPrice === undefined ? null : roundCents(pack.discountPrice * factor),
    categoryID,
    locationID,
    label: pack.label?.[language] ?? null,
    productConsumptionWeight: pack.weight ?? 1,
    productPackage: {
      packageID: pack.packageID,
      name,
      description: name,
      valueProposition: pack.valueProposition[language],
      productItems: pack.items.map((item, index) => ({
        id: pack.packageID * 10 + index,
        ...item,
        type: item.type as PackageType,
      })),
    },
  };
}

/**
 * A discount of 0 counts as a price, since only null falls back to the full one.
 */
export const priceOf = ({ price, discountPrice }: PackageOffer): number => discountPrice ?? price;

export const holds = ({ items }: PackageSeed, type: string) => items.some((item) => item.type === type);

/** An ad that is neither live nor in moderation has to be posted before it can be promoted. */
export const needsPosting = ({ state }: Ad) => state !== "active" && state !== "pending";

/** The packages of a category and place; a bundle counts as each of its products. */
export function catalogueOffers(
  desk: Desk,
  place: { categoryID: string; locationID: string },
  roles: string[],
  types: string[],
): Offered[] {
  // Undefined means no restriction, which differs from an empty list: services has one, so no
  // package with items is sold there.
  const sold = NARROW_CATALOGUES[topSlugOf(desk, place.categoryID)];
  // Empty roles or types do not filter. One matching item is enough for the wanted types, but in a
  // narrow catalogue all items must be allowed: a bundle of elite_ad and featured_ad is found
  // under featured_ad, yet not sold for pets.
  return PACKAGES.filter(
    (pack) =>
      (roles.length === 0 || roles.includes(pack.role)) &&
      (types.length === 0 || types.some((type) => holds(pack, type))) &&
      (sold === undefined || pack.items.every(({ type }) => sold.includes(type))),
  ).map((pack) => ({ pack, ...place }));
}

/** Whether a package is meant for an ad of this category, place and state. What runs on the ad already does not count. */
export const fitsAd = ({ catalogue }: Desk, ad: Ad, { pack, categoryID, locationID }: Offered): boolean =>
  catalogue.categories.isWithin(ad.categoryID, categoryID) &&
  catalogue.locations.isWithin(ad.locationID, locationID) &&
  holds(pack, "ad_limit_bump") === needsPosting(ad);

/** What an ad that is promoted already can still get. */
const STILL_OFFERED = { featured: ["refresh_ad", "elite_ad"], elite: ["refresh_ad", "auto_refresh_ad"] };

export function offersForAd(desk: Desk, ad: Ad): Offered[] {
  // Only the first step of each path is used, so the offers are made for the whole top-level
  // category and the whole country, not for the ad's exact place.
  const [top] = desk.catalogue.categories.pathOf(ad.categoryID);
  const [country] = desk.catalogue.locations.pathOf(ad.locationID);
  const place = { categoryID: top?.externalID ?? "", locationID: country?.externalID ?? COUNTRY };
  // For an ad that has to be posted first, a product that still runs is ignored; otherwise
  // STILL_OFFERED would cut the choice down.
  const product = needsPosting(ad) ? null : productOf(ad, desk.now());
  // All items of a package must still be of use. For a featured ad, refresh_ad with elite_ad
  // passes, while a package that contains featured_ad again does not. What remains is then checked
  // by fitsAd.
  return PACKAGES.filter(({ role }) => role === "single")
    .filter(
      ({ items }) => product === null || items.every(({ type }) => STILL_OFFERED[product].includes(type)),
    )
    .map((pack) => ({ pack, ...place }))
    .filter((offered) => fitsAd(desk, ad, offered));
}

export function statusOf({
  startDate,
  expiresAt,
  usages,
  usageLimit,
}: Purchase): "active" | "scheduled" | "expired" {
  // Milliseconds, to match Date.parse; the desk's clock counts seconds and would make the dates
  // look far in the future.
  const now = Date.now();
  // Comes before the start date, so a purchase with 5 of 5 usages spent is expired even if its
  // period has not begun. The instant of expiresAt itself already counts as expired.
  if (usages >= usageLimit || Date.parse(expiresAt) <= now) {
    return "expired";
  }
  return Date.parse(startDate) > now ? "scheduled" : "active";
}

import type { PackageOffer, PackageType } from "src/domain";
import type { Ad, Purchase } from "../store/index.ts";
import { offerID, PACKAGES, type PackageSeed } from "../store/packages.ts";
import type { Desk } from "./desk.ts";
import { productOf } from "./documents/ads.ts";
import type { Language } from "./language.ts";

/** How much dearer it is to promote a home or a car. */
const PRICE_FACTORS: Record<string, number> = { properties: 2.5, vehicles: 2 };
const COUNTRY = "0-1";

export interface Offered {
  pack: PackageSeed;
  categoryID: string;
  locationID: string;
}

export function readOffer({ catalogue }: Desk, id: string): Offered | null {
  const [packageID, categoryID = "", locationID = ""] = id.split("_");
  const pack = PACKAGES.find((candidate) => String(candidate.packageID) === packageID);
  const isKnown = catalogue.categories.find(categoryID) && catalogue.locations.find(locationID);
  return pack && isKnown ? { pack, categoryID, locationID } : null;
}

const roundCents = (price: number) => Math.round(price * 100) / 100;

export function offerDocument(
  { catalogue }: Desk,
  { pack, categoryID, locationID }: Offered,
  language: Language,
): PackageOffer {
  const category = catalogue.categories.find(categoryID);
  const [top] = category ? catalogue.categories.pathOf(category.id) : [];
  const factor = PRICE_FACTORS[top?.slug ?? ""] ?? 1;
  const name = pack.name[language];
  return {
    packageOfferID: offerID(pack.packageID, categoryID, locationID),
    price: roundCents(pack.price * factor),
    discountPrice: pack.discountPrice === undefined ? null : roundCents(pack.discountPrice * factor),
    categoryID,
    locationID,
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

export const priceOf = ({ price, discountPrice }: PackageOffer): number => discountPrice ?? price;

const holds = ({ items }: PackageSeed, type: string) => items.some((item) => item.type === type);

/** The packages of a category and place: the kind of a bundle is that of its first product. */
export function catalogueOffers(
  place: { categoryID: string; locationID: string },
  roles: string[],
  types: string[],
): Offered[] {
  return PACKAGES.filter(
    ({ role, items: [first] }) =>
      (roles.length === 0 || roles.includes(role)) &&
      (types.length === 0 || types.includes(first?.type ?? "")),
  ).map((pack) => ({ pack, ...place }));
}

/** Whether a package would do anything for the ad as it is now. */
export function fitsAd(desk: Desk, ad: Ad, { pack, categoryID, locationID }: Offered): boolean {
  const product = productOf(ad, desk.now());
  const isThere =
    desk.catalogue.categories.isWithin(ad.categoryID, categoryID) &&
    desk.catalogue.locations.isWithin(ad.locationID, locationID);
  if (!isThere || holds(pack, "ad_limit_bump") !== (ad.state === "limited")) {
    return false;
  }
  return (
    !(holds(pack, "featured_ad") && product !== null) && !(holds(pack, "elite_ad") && product === "elite")
  );
}

export function offersForAd(desk: Desk, ad: Ad): Offered[] {
  const [top] = desk.catalogue.categories.pathOf(ad.categoryID);
  const [country] = desk.catalogue.locations.pathOf(ad.locationID);
  const place = { categoryID: top?.externalID ?? "", locationID: country?.externalID ?? COUNTRY };
  return catalogueOffers(place, ["single"], []).filter((offered) => fitsAd(desk, ad, offered));
}

export function statusOf({
  startDate,
  expiresAt,
  usages,
  usageLimit,
}: Purchase): "active" | "scheduled" | "expired" {
  const now = Date.now();
  if (usages >= usageLimit || Date.parse(expiresAt) <= now) {
    return "expired";
  }
  return Date.parse(startDate) > now ? "scheduled" : "active";
}

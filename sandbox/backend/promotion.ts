/*
 * Puts purchased packages to work on ads. consume is the main way in: it checks the ad, the
 * purchase and their fit, applies each item of the package, and then writes the use down on the
 * purchase. applyProduct makes the change that a product stands for, and republish handles
 * posting. The checks come before the first write, so a refused use leaves ad and purchase
 * unchanged.
 */
import type { Ad, Purchase } from "../store/index.ts";
import type { ProductItem } from "../store/packages.ts";
import { DAY } from "../time.ts";
import type { Desk } from "./desk.ts";
import { productOf } from "./documents/ads.ts";
import { fitsAd, holds, needsPosting, type Offered, readOffer, statusOf } from "./offers.ts";
import { existing, Refusal } from "./refusal.ts";
import { moderateSoon } from "./upsert/moderation.ts";

const LIFE_IN_DAYS = 60;
const SECONDS_BETWEEN_BOOSTS = 5 * 60;

/** Lets an ad that waited for a free or paid post go on to moderation, and a closed one back online. */
export function republish(desk: Desk, ad: Ad): void {
  // Only a limited ad still has to pass moderation.
  const state = ad.state === "limited" ? "pending" : "active";
  const now = desk.now();
  desk.store.ads.update(ad.externalID, {
    state,
    stateMessage: null,
    updatedAt: now,
    expiresAt: now + LIFE_IN_DAYS * DAY,
  });
  if (state === "pending") {
    moderateSoon(desk, ad);
  }
}

/** Gives the ad what one product promises. */
export function applyProduct(
  desk: Desk,
  ad: Ad,
  { type, duration }: Pick<ProductItem, "type" | "duration">,
): void {
  const now = desk.now();
  // A product without a duration runs for one day.
  const period = { appliedAt: now, expiresAt: now + (duration ?? 1) * DAY };
  switch (type) {
    case "elite_ad":
    case "featured_ad":
    case "auto_refresh_ad":
      // The other running products are copied along, and the same product gets a new period.
      desk.store.ads.update(ad.externalID, {
        activeProducts: { ...ad.activeProducts, [type]: period },
        // What was paid for is not cut short; 0 stands for no end.
        expiresAt: ad.expiresAt && Math.max(ad.expiresAt, period.expiresAt),
      });
      break;
    case "refresh_ad":
    case "refresh":
      // checkAd reads productRefreshedAt to keep boosts apart.
      desk.store.ads.update(ad.externalID, { timestamp: now, productRefreshedAt: now });
      break;
    case "auto_refresh_category":
      // Goes by owner and state, so the given ad is boosted too if it is active.
      for (const other of desk.store.ads.filter(
        ({ userExternalID, state }) => userExternalID === ad.userExternalID && state === "active",
      )) {
        desk.store.ads.update(other.externalID, {
          activeProducts: { ...other.activeProducts, auto_refresh_ad: period },
        });
      }
      break;
    case "ad_limit_bump":
      if (needsPosting(ad)) {
        republish(desk, ad);
      }
      break;
    default:
      throw new Error(`There is no product ${type}`);
  }
}

function checkPurchase(purchase: Purchase, units: number): void {
  // With 4 of 5 uses gone, a use that costs 2 units is refused, since 6 is over the limit.
  if (purchase.usages + units > purchase.usageLimit) {
    throw new Refusal(403, "The usages of this product type have already been exhausted");
  }
  const status = statusOf(purchase);
  if (status === "expired") {
    throw new Refusal(403, "This product purchase has expired");
  }
  if (status === "scheduled") {
    throw new Refusal(400, "This product purchase has not started yet");
  }
}

export function refuseRejectedAd({ state }: Ad): void {
  if (state === "rejected" || state === "soft_rejected") {
    throw new Refusal(400, "Cannot apply package on an rejected ad.");
  }
}

export const isAutoBoosted = ({ now }: Desk, ad: Ad) =>
  (ad.activeProducts.auto_refresh_ad?.expiresAt ?? 0) > now();

function checkAd(desk: Desk, ad: Ad, offered: Offered): void {
  if (!fitsAd(desk, ad, offered)) {
    throw new Refusal(400, "This product purchase does not fit the ad");
  }
  // For an ad that waits to be posted, the purchase pays for the posting, so running products do
  // not stand in its way.
  if (needsPosting(ad)) {
    return;
  }
  const product = productOf(ad, desk.now());
  const wants = (type: string) => holds(offered.pack, type);
  if (wants("refresh_ad") && (ad.productRefreshedAt ?? 0) > desk.now() - SECONDS_BETWEEN_BOOSTS) {
    throw new Refusal(304, "");
  }
  // A featured ad can still be raised to elite, but an ad with either product cannot become
  // featured.
  const isRunning =
    (wants("elite_ad") && product === "elite") ||
    (wants("featured_ad") && product !== null) ||
    ((wants("auto_refresh_ad") || wants("auto_refresh_category")) && isAutoBoosted(desk, ad));
  if (isRunning) {
    throw new Refusal(409, "Ad already has product applied");
  }
}

/** Uses a purchase once for the ad. */
export function consume(desk: Desk, ad: Ad, purchase: Purchase): void {
  const offered = existing(readOffer(desk, purchase.offerID), "The package");
  const { items, weight = 1 } = offered.pack;
  const now = desk.now();
  // Worked out before the items are applied, because the package may itself make the ad featured
  // and so change the cost.
  const units = productOf(ad, now) === "featured" ? weight : 1;
  refuseRejectedAd(ad);
  checkPurchase(purchase, units);
  checkAd(desk, ad, offered);
  for (const item of items) {
    // The ad is read again for each item. With the old copy, the second item would write back
    // activeProducts without what the first one added.
    applyProduct(desk, desk.store.ads.get(ad.externalID) ?? ad, item);
  }
  // The use lasts as long as the longest item. If no item has a duration, it ends the moment it
  // starts.
  const lasting = Math.max(...items.map(({ duration }) => duration ?? 0));
  desk.store.purchases.update(purchase.id, {
    usages: purchase.usages + units,
    consumptions: [
      ...purchase.consumptions,
      { adExternalID: ad.externalID, appliedAt: now, expiresAt: now + lasting * DAY },
    ],
  });
}

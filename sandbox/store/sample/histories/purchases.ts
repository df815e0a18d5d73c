/*
 * Fills the purchases and orders of two known users with packages that are running, over or yet to
 * begin, and with a long tail of old payments. One inner function turns each entry of the lists
 * into an order and a purchase that points to it. Ads and agents must already be stored, since
 * recorded uses are taken from the user's own ads and the agent is looked up by user. IDs come
 * from the size of the tables, so the order of the calls decides which ID a purchase gets.
 */
import { DAY, DAY_IN_MS } from "../../../time.ts";
import { offerID, PACKAGES } from "../../packages.ts";
import type { Consumption, Purchase } from "../../records.ts";
import type { User } from "../../user.ts";
import type { Scene } from "./index.ts";

/**
 * One package to buy. Its dates are offsets, turned into moments when the scene's now is known.
 */
interface Bought {
  packageID: number;
  category: string;
  /** Days from now. */
  from: number;
  until: number;
  /**
   * May exceed the number of recorded consumptions, which stop when the user has no more ads.
   */
  usages: number;
  agentExternalID?: string;
  appliesItself?: boolean;
}

const COUNTRY = "0-1";
const FIRST_PURCHASE_ID = 70_000;
const FIRST_ORDER_ID = 880_000;

/**
 * Four of these run now, one begins in five days and two have ended.
 */
const PRIVATE: Bought[] = [
  { packageID: 202, category: "mobile-phones-accessories", from: -6, until: 24, usages: 2 },
  { packageID: 206, category: "mobile-phones-accessories", from: -6, until: 24, usages: 4 },
  { packageID: 204, category: "vehicles", from: -7, until: 53, usages: 0 },
  { packageID: 201, category: "home-furniture-decor", from: 5, until: 20, usages: 0 },
  { packageID: 208, category: "vehicles", from: -70, until: -40, usages: 7 },
  { packageID: 202, category: "electronics-home-appliances", from: -90, until: -60, usages: 5 },
  { packageID: 202, category: "sports-equipment", from: -8, until: 22, usages: 0, appliesItself: true },
];

const BUSINESS: Bought[] = [
  { packageID: 210, category: "properties", from: -10, until: 20, usages: 2 },
  { packageID: 203, category: "properties", from: -10, until: 20, usages: 6 },
  { packageID: 201, category: "properties", from: -10, until: 5, usages: 1 },
];

/** With those above, the known agent holds a package of every group. */
const AGENTS_OWN: Bought[] = [
  { packageID: 212, category: "properties", from: -4, until: 26, usages: 1 },
  { packageID: 204, category: "properties", from: -4, until: 56, usages: 3 },
  { packageID: 216, category: "properties", from: -4, until: 26, usages: 0 },
  { packageID: 219, category: "properties", from: -4, until: 26, usages: 0 },
  { packageID: 220, category: "properties", from: -4, until: 26, usages: 0 },
];

/**
 * Starts lie nine days apart, so the newest begins 100 days ago and the oldest 442 days ago.
 */
const PAST_PURCHASES = 39;
const PAST_PACKAGES = [214, 215, 213, 216];

/** One use a day, each for another ad. */
const spreadOver = (adExternalIDs: readonly string[], start: string): Consumption[] =>
  adExternalIDs.map((adExternalID, day) => {
    // Milliseconds become seconds before whole days are added. The third ad is thus applied two
    // days after the start and runs for seven days from then.
    const appliedAt = Math.floor(Date.parse(start) / 1000) + day * DAY;
    return { adExternalID, appliedAt, expiresAt: appliedAt + 7 * DAY };
  });

/** Packages that people bought some time ago, with the orders that paid for them. */
export function buyPackages({ tables, now, known, categories }: Scene): void {
  // An unknown slug gives an empty ID here and does not throw.
  const categoryID = (slug: string) =>
    categories.find(({ category }) => category.slug === slug)?.category.externalID ?? "";

  const adsOf = ({ externalID }: User) =>
    tables.ads.filter(({ userExternalID }) => userExternalID === externalID).map((ad) => ad.externalID);

  const buy = (
    user: User,
    { packageID, category, from, until, usages, agentExternalID, appliesItself }: Bought,
  ) => {
    const bought = PACKAGES.find((candidate) => candidate.packageID === packageID);
    const offer = offerID(packageID, categoryID(category), COUNTRY);
    // Read before the put below: an empty table gives 880000, the next order 880001. Numbers stay
    // unique only while no order is removed.
    const orderExternalID = String(FIRST_ORDER_ID + tables.orders.size);
    // A package that has yet to start must still be paid for: from 5 is capped at -1, so it was
    // paid a day ago. With from -6, payment and start coincide.
    const paidAt = Math.floor((now + Math.min(from, -1) * DAY_IN_MS) / 1000);
    const start = new Date(now + from * DAY_IN_MS).toISOString();
    // The table does not hold this order yet, so sizes 2, 5 and 8 give a wallet payment.
    tables.orders.put({
      externalID: orderExternalID,
      userExternalID: user.externalID,
      lines: [{ offerID: offer, quantity: 1, adID: null }],
      createdAt: paidAt - 90,
      paidAt,
      source: tables.orders.size % 3 === 2 ? "wallet" : "checkout",
    });
    const purchase: Purchase = {
      id: FIRST_PURCHASE_ID + tables.purchases.size,
      userExternalID: user.externalID,
      agentExternalID: agentExternalID ?? null,
      orderExternalID,
      offerID: offer,
      adExternalID: null,
      purchasedAt: new Date(paidAt * 1000).toISOString(),
      startDate: start,
      expiresAt: new Date(now + until * DAY_IN_MS).toISOString(),
      usageLimit: bought?.items[0]?.quantity ?? 1,
      usages,
      consumptions: usages > 0 ? spreadOver(adsOf(user).slice(0, usages), start) : [],
      appliesItself,
    };
    tables.purchases.put(purchase);
    return purchase;
  };

  for (const bought of PRIVATE) {
    buy(known.seller, bought);
  }
  const featured = tables.ads.filter(
    ({ userExternalID, activeProducts }) =>
      userExternalID === known.seller.externalID && activeProducts.featured_ad !== undefined,
  );
  const first = tables.purchases.find(({ userExternalID }) => userExternalID === known.seller.externalID);
  const running = featured.map(({ externalID, activeProducts }) => ({
    adExternalID: externalID,
    appliedAt: activeProducts.featured_ad?.appliedAt ?? 0,
    expiresAt: activeProducts.featured_ad?.expiresAt ?? 0,
  }));
  // The invented uses at the front give way to the ads that carry the featured product, with the
  // dates of those ads. One featured ad replaces the first of two uses and leaves the second.
  first?.consumptions.splice(0, running.length, ...running);

  const agent = tables.agents.find(({ userExternalID }) => userExternalID === known.quotaAgent.externalID);
  // Each package is bought twice, once without an agent and once for the agent, which makes six
  // purchases.
  for (const bought of BUSINESS) {
    buy(known.quotaOwner, bought);
    buy(known.quotaOwner, { ...bought, agentExternalID: agent?.externalID });
  }

  // A long history of payments, with the oddities that old records have.
  const past = Array.from({ length: PAST_PURCHASES }, (_, index) =>
    buy(known.seller, {
      packageID: PAST_PACKAGES[index % PAST_PACKAGES.length] ?? 0,
      category: "mobile-phones-accessories",
      from: -100 - index * 9,
      until: -70 - index * 9,
      usages: index === 0 ? 1 : 0,
    }),
  );
  // Skips the newest past purchase, which has the one use, and takes the next two, begun 109 and
  // 118 days ago.
  const [, withoutTotal, byTransfer] = past;
  tables.orders.update(withoutTotal?.orderExternalID ?? "", { total: null, source: "admin_tool" });
  tables.orders.update(byTransfer?.orderExternalID ?? "", { source: "bank_transfer" });

  for (const bought of AGENTS_OWN) {
    buy(known.quotaOwner, { ...bought, agentExternalID: agent?.externalID });
  }
}

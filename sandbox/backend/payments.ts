/*
 * Takes an order from the user's choice of packages to purchases that can be used. placeOrder
 * checks the lines and stores an unpaid order; payOrder later prices it, takes wallet credit,
 * creates one purchase for each line and marks the order as paid. settleOrder is the way in for a
 * payment that was left pending, and ends in payOrder too. Orders count time in seconds, while the
 * dates of a purchase are ISO texts made from milliseconds.
 */
import { isDeepStrictEqual } from "node:util";
import { isRecord } from "../isRecord.ts";
import type { Ad, Order, OrderLine, Purchase, User } from "../store/index.ts";
import { DAY, DAY_IN_MS } from "../time.ts";
import { type Body, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { holds, offerDocument, priceOf, readOffer, roundCents } from "./offers.ts";
import { consume, isAutoBoosted } from "./promotion.ts";
import { existing, notFound, Refusal } from "./refusal.ts";
import { mayEdit } from "./session.ts";
import { spendCredit } from "./wallet.ts";

const ORDERS_A_DAY = 20;
const MOST_UNITS = 5;
const DAYS_TO_USE = 30;
const ONE_AUTO_BOOST = ["Ad can not have more than one auto_refresh package at same time"];

const refuseLines = (reason: string) => new Refusal(400, { product_package_offers: [reason] });

const adWithID = ({ store }: Desk, adID: unknown) => store.ads.find(({ id }) => id === adID);

function checkLine(desk: Desk, user: User, sent: unknown): OrderLine {
  const line = isRecord(sent) ? sent : {};
  const { quantity = 1, ad_id = null } = line;
  const offerID = textIn(line, "external_id");
  const offered = readOffer(desk, offerID);
  if (offered === null) {
    throw refuseLines("There is no such package");
  }
  if (typeof quantity !== "number" || !Number.isInteger(quantity) || quantity < 1 || quantity > MOST_UNITS) {
    throw refuseLines(`The quantity must be from 1 to ${MOST_UNITS}`);
  }
  // A package for a single ad cannot be bought in advance, so its line has to name the ad.
  if (ad_id === null && offered.pack.role === "single") {
    throw refuseLines("This package is sold for one ad");
  }
  const ad = adWithID(desk, ad_id);
  // An ad that does not exist gets the same answer as one that the user may not edit.
  if (ad_id !== null && !(ad && mayEdit(desk, user, ad))) {
    throw new Refusal(403, "This ad belongs to another user");
  }
  return { offerID, quantity, adID: ad?.id ?? null };
}

function checkAutoBoosts(desk: Desk, lines: readonly OrderLine[]): void {
  // Keeps the ads of those lines that bring an auto boost. Lines for other packages or without an
  // ad drop out.
  const boosted = lines.flatMap(({ offerID, adID }) => {
    const offered = readOffer(desk, offerID);
    return (offered && holds(offered.pack, "auto_refresh_ad") && adWithID(desk, adID)) || [];
  });
  if (new Set(boosted).size < boosted.length || boosted.some((ad) => isAutoBoosted(desk, ad))) {
    throw new Refusal(412, ONE_AUTO_BOOST);
  }
}

function checkDayLimit(desk: Desk, user: User): void {
  const switched = desk.sandbox.switches.value("ordersADay");
  // The day is the last 24 hours, not the calendar day, and unpaid orders count as well.
  const today = desk.store.orders.filter(
    ({ userExternalID, createdAt }) => userExternalID === user.externalID && createdAt > desk.now() - DAY,
  );
  // With the usual limit, 20 earlier orders refuse the 21st. A switch set to 0 refuses them all.
  if (today.length >= (typeof switched === "number" ? switched : ORDERS_A_DAY)) {
    throw new Refusal(412, "Maximum amount of orders per day exceeded");
  }
}

/** No money has moved for it yet. */
export const isOpen = ({ paidAt, pending }: Order) => paidAt === null && !pending;

/**
 * Notes what the user wants to pay for. An open order that is named again gets the new lines. A paid one that is sent
 * again unchanged is answered as it is, so that somebody who missed the confirmation does not pay twice.
 */
export function placeOrder(desk: Desk, user: User, body: Body): Order {
  const sent = body.product_package_offers;
  if (!Array.isArray(sent) || sent.length === 0) {
    throw refuseLines("At least one package is needed");
  }
  const lines = sent.map((line) => checkLine(desk, user, line));
  const named = textIn(body, "order_external_id");
  const known = desk.store.orders.get(named);
  // An unknown order and another user's order get the same answer.
  if (named !== "" && known?.userExternalID !== user.externalID) {
    throw notFound("The order");
  }
  // Has to come before the checks below: once the order is paid, its own boost may be running on
  // the ad, and checkAutoBoosts would refuse the repeat.
  if (known && isDeepStrictEqual(known.lines, lines)) {
    return known;
  }
  checkAutoBoosts(desk, lines);
  // An open order keeps its ID and does not count against the day's limit again. A paid or pending
  // one with other lines is left as it is, and a new order is made.
  if (known && isOpen(known)) {
    return desk.store.orders.put({ ...known, lines });
  }
  checkDayLimit(desk, user);
  return desk.store.orders.put({
    externalID: String(desk.store.nextID()),
    userExternalID: user.externalID,
    lines,
    createdAt: desk.now(),
    paidAt: null,
    source: null,
  });
}

export function pricedLines(desk: Desk, { lines }: Order, language: "en" | "ar") {
  // The index is that of the order's line, so IDs stay put when a package can no longer be read:
  // of three lines without the second, 1 and 3 remain.
  return lines.flatMap(({ offerID, quantity }, index) => {
    const offered = readOffer(desk, offerID);
    if (offered === null) {
      return [];
    }
    const offer = offerDocument(desk, offered, language);
    return [{ id: index + 1, name: offer.productPackage.name, quantity, currentPrice: priceOf(offer) }];
  });
}

export const totalOf = (desk: Desk, order: Order): number =>
  roundCents(
    pricedLines(desk, order, "en").reduce((sum, line) => sum + line.quantity * line.currentPrice, 0),
  );

/**
 * The first item sets the number of uses: two units of a package whose first item has quantity 5
 * give 10. Without a quantity each unit is one use.
 */
function createPurchase(desk: Desk, order: Order, { offerID, quantity }: OrderLine, ad?: Ad): Purchase {
  const items = readOffer(desk, offerID)?.pack.items ?? [];
  const now = Date.now();
  return desk.store.purchases.put({
    id: desk.store.nextID(),
    userExternalID: order.userExternalID,
    agentExternalID: null,
    orderExternalID: order.externalID,
    offerID,
    adExternalID: ad?.externalID ?? null,
    purchasedAt: new Date(now).toISOString(),
    startDate: new Date(now).toISOString(),
    expiresAt: new Date(now + DAYS_TO_USE * DAY_IN_MS).toISOString(),
    usageLimit: quantity * (items[0]?.quantity ?? 1),
    usages: 0,
    consumptions: [],
  });
}

/** What was bought for one ad is applied at once; if the ad refuses it, the purchase stays usable. */
function handOut(desk: Desk, order: Order, line: OrderLine): void {
  const ad = adWithID(desk, line.adID);
  const purchase = createPurchase(desk, order, line, ad);
  try {
    if (ad !== undefined) {
      consume(desk, ad, purchase);
    }
  } catch (error) {
    // consume makes its checks before it writes, so after a refusal the purchase still has no
    // usages. Other errors are passed on.
    if (!(error instanceof Refusal)) {
      throw error;
    }
  }
}

/** Takes the money, from the wallet first where that is wanted, and hands out what was bought. */
export function payOrder(desk: Desk, order: Order, usesWallet: boolean): Order {
  const total = totalOf(desk, order);
  // What spendCredit returns is the part that the wallet covered, which may be less than the
  // total.
  const fromWallet = usesWallet ? spendCredit(desk, order.userExternalID, total) : 0;
  for (const line of order.lines) {
    handOut(desk, order, line);
  }
  // The source is the wallet only if it covered everything: 10 of 30 from the wallet still counts
  // as checkout.
  const source = usesWallet && fromWallet === total ? "wallet" : "checkout";
  // Storing the total keeps later price changes out of the payment list. Clearing pending makes
  // settleOrder refuse a second confirmation.
  return desk.store.orders.put({ ...order, paidAt: desk.now(), pending: null, source, total });
}

/** The payment provider confirms a payment that it had in hand. */
export function settleOrder(desk: Desk, externalID: string): Order {
  const order = existing(desk.store.orders.get(externalID), "The order");
  if (!order.pending) {
    throw new Refusal(409, "No payment of this order is pending");
  }
  // The wish to use the wallet was kept with the pending payment, since the confirmation brings
  // only the order's ID.
  return payOrder(desk, order, order.pending.usesWallet);
}

import type { PaymentSource } from "src/domain";
import type { Order, OrderLine, Purchase, User, WalletCredit } from "../store/index.ts";
import { DAY } from "../time.ts";
import { type Body, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { offerDocument, priceOf, readOffer } from "./offers.ts";
import { consume } from "./promotion.ts";
import { existing, Refusal } from "./refusal.ts";

const ORDERS_A_DAY = 25;
const ONE_AUTO_BOOST = ["Ad can not have more than one auto_refresh package at same time"];

interface SentLine {
  external_id?: string;
  quantity?: number;
  ad_id?: number;
}

function checkLines(desk: Desk, sent: unknown): OrderLine[] {
  if (!Array.isArray(sent) || sent.length === 0) {
    throw new Refusal(400, { product_package_offers: ["At least one package is needed"] });
  }
  return (sent as SentLine[]).map(({ external_id = "", quantity = 1, ad_id = null }) => {
    if (readOffer(desk, external_id) === null || !Number.isInteger(quantity) || quantity < 1) {
      throw new Refusal(400, { product_package_offers: ["There is no such package"] });
    }
    return { offerID: external_id, quantity, adID: ad_id };
  });
}

function checkAutoBoosts(desk: Desk, lines: readonly OrderLine[]): void {
  const boosted = lines.flatMap(({ offerID, adID }) =>
    adID !== null && readOffer(desk, offerID)?.pack.items.some(({ type }) => type === "auto_refresh_ad")
      ? adID
      : [],
  );
  const isRunning = (adID: number) =>
    (desk.store.ads.find(({ id }) => id === adID)?.activeProducts.auto_refresh_ad?.expiresAt ?? 0) >
    desk.now();
  if (new Set(boosted).size < boosted.length || boosted.some(isRunning)) {
    throw new Refusal(412, ONE_AUTO_BOOST);
  }
}

/** Notes what the user wants to pay for; the same order again replaces its lines while it is unpaid. */
export function placeOrder(desk: Desk, user: User, body: Body): Order {
  const lines = checkLines(desk, body.product_package_offers);
  checkAutoBoosts(desk, lines);
  const known = desk.store.orders.get(textIn(body, "order_external_id"));
  if (known !== undefined && known.userExternalID === user.externalID && known.paidAt === null) {
    return desk.store.orders.put({ ...known, lines });
  }
  const today = desk.store.orders.filter(
    ({ userExternalID, createdAt }) => userExternalID === user.externalID && createdAt > desk.now() - DAY,
  );
  if (today.length >= ORDERS_A_DAY) {
    throw new Refusal(412, "Maximum amount of orders per day exceeded");
  }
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
  return lines.flatMap(({ offerID, quantity }, index) => {
    const offered = readOffer(desk, offerID);
    if (offered === null) {
      return [];
    }
    const offer = offerDocument(desk, offered, language);
    return [{ id: index + 1, name: offer.productPackage.name, quantity, currentPrice: priceOf(offer) }];
  });
}

export function totalOf(desk: Desk, order: Order): number {
  const total = pricedLines(desk, order, "en").reduce(
    (sum, line) => sum + line.quantity * line.currentPrice,
    0,
  );
  return Math.round(total * 100) / 100;
}

export const validCredits = (wallet: readonly WalletCredit[], now: number): WalletCredit[] =>
  wallet
    .filter(({ value, expiresAt }) => value > 0 && expiresAt > now)
    .sort((first, second) => first.expiresAt - second.expiresAt);

export const balanceOf = (credits: readonly WalletCredit[]): number =>
  Math.round(credits.reduce((sum, { value }) => sum + value, 0) * 100) / 100;

/** Takes the amount from what expires first. */
function payFromWallet(desk: Desk, userExternalID: string, amount: number): void {
  const credits = validCredits(desk.profile(userExternalID).wallet, desk.now());
  if (balanceOf(credits) < amount) {
    throw new Refusal(412, "Not enough money in the wallet");
  }
  let left = amount;
  const wallet = credits.map((credit) => {
    const taken = Math.min(left, credit.value);
    left -= taken;
    return { ...credit, value: Math.round((credit.value - taken) * 100) / 100 };
  });
  desk.changeProfile(userExternalID, { wallet });
}

function createPurchase(desk: Desk, order: Order, { offerID, quantity, adID }: OrderLine): Purchase {
  const items = readOffer(desk, offerID)?.pack.items ?? [];
  const now = Date.now();
  const days = Math.max(30, ...items.map(({ duration }) => duration ?? 0));
  const ad = adID === null ? undefined : desk.store.ads.find(({ id }) => id === adID);
  return desk.store.purchases.put({
    id: desk.store.nextID(),
    userExternalID: order.userExternalID,
    agentExternalID: null,
    orderExternalID: order.externalID,
    offerID,
    adExternalID: ad?.externalID ?? null,
    purchasedAt: new Date(now).toISOString(),
    startDate: new Date(now).toISOString(),
    expiresAt: new Date(now + days * DAY * 1000).toISOString(),
    usageLimit: quantity * (items[0]?.quantity ?? 1),
    usages: 0,
    consumptions: [],
  });
}

/** Marks the order paid and hands out what was bought; what was bought for one ad is applied to it at once. */
export function payOrder(desk: Desk, externalID: string, source: PaymentSource): Order {
  const order = existing(desk.store.orders.get(externalID), "The order");
  if (order.paidAt !== null) {
    throw new Refusal(409, "This order is paid already");
  }
  if (source === "wallet") {
    payFromWallet(desk, order.userExternalID, totalOf(desk, order));
  }
  for (const line of order.lines) {
    const purchase = createPurchase(desk, order, line);
    const ad = purchase.adExternalID === null ? undefined : desk.store.ads.get(purchase.adExternalID);
    if (ad !== undefined) {
      consume(desk, ad, purchase);
    }
  }
  return desk.store.orders.put({ ...order, paidAt: desk.now(), source });
}

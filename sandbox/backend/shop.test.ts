/*
 * Drives the shop over HTTP, from placing an order through the payment page to using up a
 * purchase, and checks the outcome in the store. One market serves the whole file, so wallets,
 * orders and purchases carry over from test to test; only the ad's state and products and the
 * daily order limit are set again before each. The order helper places an order, reads what its
 * page showed and returns functions that press buttons and look up purchases.
 */
import { beforeAll, beforeEach, describe, expect, test } from "vitest";
import type { Ad, User } from "../store/index.ts";
import { offerID, PACKAGES, type PackageSeed } from "../store/packages.ts";
import { type Market, openMarket } from "./testing/index.ts";

let market: Market;
let user: User;
let ad: Ad;
let stranger: User;

beforeAll(() => {
  market = openMarket();
  user = market.userCalled("Rana Khoury");
  stranger = market.userCalled("Karim Haddad");
});

beforeEach(() => {
  // The user places orders in test after test within one market, so the daily limit is raised out
  // of the way.
  market.sandbox.switches.set("ordersADay", 1000);
  const own = market.store.ads.find(({ userExternalID }) => userExternalID === user.externalID) as Ad;
  // Products left by an earlier test would make a first boost or featuring count as a repeated
  // one.
  const fresh = { ...own, state: "active" as const, activeProducts: {}, productRefreshedAt: 0 };
  ad = market.store.ads.put(fresh);
});

const get = async (path: string) => (await market.call(user, "GET", path)).body;
const own = (path: string) => get(`/api/user/${user.externalID}/${path}`);

async function offer(packageID: number): Promise<string> {
  const [{ categoryID }] = await get(`/api/listing/${ad.externalID}/packageOffers`);
  return offerID(packageID, categoryID, "0-1");
}

/**
 * JSON.stringify drops an undefined order_external_id, so without one a new order is asked for;
 * with one, the existing order is sent again.
 */
const place = (line: object, order_external_id?: string) =>
  market.call(user, "POST", "/api/payment/order", {
    body: { product_package_offers: [line], order_external_id },
  });

async function order(packageID: number, more = {}) {
  const line = { external_id: await offer(packageID), ...more };
  const id: string = (await place(line)).body.orderExternalID;
  // Read once and reused by every press, so a test can change the order or its price afterwards
  // and then pay with an outdated value.
  const shown = await market.readShownOrder(user, id);
  const press = (choice: string, fields = {}, payer: User | null = user) =>
    market.app.request(`/payment-selection/${id}`, {
      method: "POST",
      headers: payer ? { cookie: `kc_access_token=${payer.externalID}` } : {},
      body: new URLSearchParams({ choice, shown, ...fields }),
    });
  // A function, not a list, since purchases appear only after the order has been paid or settled.
  const purchases = () => market.store.purchases.filter(({ orderExternalID }) => orderExternalID === id);
  return { id, line, press, purchases };
}

describe("the payment page", () => {
  test("takes nothing from strangers, declined cards or an order or price that changed", async () => {
    const { id, line, press, purchases } = await order(215);
    const answers = [await press("pay", {}, null), await press("pay", {}, stranger), await press("decline")];
    // Sends the same order with 5 units after its page was read. The press that follows still
    // carries the old value, so it gets a page with status 200 and no purchase is made.
    await place({ ...line, quantity: 5 }, id);
    answers.push(await press("pay"));
    expect(answers.map(({ status }) => status)).toEqual([401, 403, 200, 200]);
    expect(purchases()).toEqual([]);

    const dearer = await order(215);
    const pack = PACKAGES.find(({ packageID }) => packageID === 215) as PackageSeed;
    // A package without a discount is sold at its price, so that is the amount to raise by 1.
    const { price, discountPrice = price } = pack;
    pack.discountPrice = discountPrice + 1;
    await dearer.press("pay");
    // PACKAGES is shared by the module, so the old amount has to return before later tests order
    // this package.
    pack.discountPrice = discountPrice;
    expect(dearer.purchases()).toEqual([]);
  });

  test("charges once, however often it is pressed or the order is sent", async () => {
    market.store.profiles.update(user.externalID, { wallet: [{ value: 500, expiresAt: 4e9 }] });
    const { id, line, press, purchases } = await order(214);
    // Both presses are under way at once; the balance below must have dropped by one total, not
    // two.
    await Promise.all([press("pay", { wallet: "on" }), press("pay", { wallet: "on" })]);
    expect((await place(line, id)).body.orderExternalID).toBe(id);
    // A paid order sent again unchanged keeps its ID, but another quantity opens a new order.
    expect((await place({ ...line, quantity: 2 }, id)).body.orderExternalID).not.toBe(id);
    const [payment] = (await own("payments")).results;
    expect(payment).toMatchObject({ orderExternalID: id, source: "wallet" });
    expect((await own("wallet")).balance).toBe(500 - payment.total);
    expect(purchases()).toMatchObject([{ usageLimit: 2 }]);
  });

  test("hands a pending order out when it is settled, from wallet and card", async () => {
    // The ad ends in 60 seconds, which lets the last check show that featuring is cut to the life
    // of the ad.
    market.store.ads.update(ad.externalID, { expiresAt: Math.floor(Date.now() / 1000) + 60 });
    // A balance of 1 covers only part of the price: the wallet ends at 0 and the rest is settled
    // as "checkout".
    market.store.profiles.update(user.externalID, { wallet: [{ value: 1, expiresAt: 4e9 }] });
    const { id, press, purchases } = await order(103, { ad_id: ad.id });
    expect((await press("later", { wallet: "on" })).headers.get("location")).toMatch(/\?status=pending$/);
    expect(purchases()).toEqual([]);
    const settle = () => market.call(null, "POST", `/sandbox/orders/${id}/settle`);
    expect((await settle()).body.source).toBe("checkout");
    expect((await settle()).status).toBe(409);
    expect((await own("wallet")).balance).toBe(0);
    const promoted = market.store.ads.get(ad.externalID);
    expect(promoted?.activeProducts.featured_ad?.expiresAt).toBeLessThanOrEqual(promoted?.expiresAt ?? 0);
  });
});

test("orders are refused for too many units, a missing or foreign ad and an unknown order", async () => {
  const [bundle, single] = [await offer(215), await offer(105)];
  const foreign = market.store.ads.find(({ userExternalID }) => userExternalID !== user.externalID);
  // In order: 6 units are too many, the single product lacks its ad, the ad is another user's, and
  // order "1" does not exist.
  const answers = [
    await place({ external_id: bundle, quantity: 6 }),
    await place({ external_id: single }),
    await place({ external_id: single, ad_id: foreign?.id }),
    await place({ external_id: bundle }, "1"),
  ];
  expect(answers.map(({ status }) => status)).toEqual([400, 400, 403, 404]);
});

test.each([
  ["boost", 204, 304],
  ["featuring", 214, 409],
])("a second %s is refused and costs no unit", async (_name, packageID, status) => {
  const { press, purchases } = await order(packageID);
  await press("pay");
  const apply = () =>
    market.call(user, "POST", `/api/listing/${ad.externalID}/product/`, {
      body: { productPurchaseID: purchases()[0]?.id },
    });
  // Array items are awaited from left to right, so the second application starts after the first
  // has succeeded.
  expect([(await apply()).status, (await apply()).status]).toEqual([204, status]);
  const [newest] = await own(`productPurchases?adExternalID=${ad.externalID}`);
  expect(newest).toMatchObject({ id: purchases()[0]?.id, usages: 1 });
});

/*
 * Checks delivery orders against the sample data and through the routes: which statuses the
 * samples cover, which side may make which move, and where an order may be sent. All tests share
 * one market and its three people. The table of moves overwrites a single order again and again,
 * so no row depends on the row before it.
 */
import { DeliveryOrderStatus } from "src/domain";
import { beforeAll, expect, test } from "vitest";
import type { DeliveryOrder, User } from "../store/index.ts";
import { inLanguage } from "./language.ts";
import { type Market, openMarket } from "./testing/index.ts";

let market: Market;
let people: Record<"seller" | "buyer" | "stranger", User>;

beforeAll(() => {
  market = openMarket();
  people = {
    seller: market.userCalled("Rana Khoury"),
    buyer: market.userCalled("Karim Haddad"),
    stranger: market.userCalled("Maya Nassar"),
  };
});

test("the known seller sees every status from both sides", () => {
  const { deliveryOrders, ads } = market.store;
  const { externalID } = people.seller;
  for (const orders of [
    deliveryOrders.filter(({ buyerExternalID }) => buyerExternalID === externalID),
    deliveryOrders.filter(({ adExternalID }) => ads.get(adExternalID)?.userExternalID === externalID),
  ]) {
    // Comparing sets in full means that a status added to the enum fails this test until the
    // samples show it to both buyer and seller.
    expect(new Set(orders.map(({ status }) => status))).toEqual(new Set(Object.values(DeliveryOrderStatus)));
    expect(new Set(orders.map(({ deliveryType }) => deliveryType)).size).toBe(2);
  }
});

test("no sample ad offers delivery at a price that the service does not take", () => {
  const prices = market.store.ads
    .filter((ad) => ad.deliveryInformation !== null)
    .map((ad) => Number(ad.extraFields.price));
  // The range is negated so that a missing price, which becomes NaN, is listed as well.
  expect(prices.filter((price) => !(price >= 5 && price <= 5000))).toEqual([]);
});

// Each row gives who asks, the delivery type, the status before, the status asked for and the
// answer. The same move can differ by type: a buyer may cancel an accepted order of the service,
// but not one that the seller delivers.
test.each([
  ["buyer", "SELF_DELIVERY", "accepted", "delivered", 204],
  ["buyer", "SELF_DELIVERY", "accepted", "canceled_by_buyer", 409],
  ["buyer", "SERVICE_DELIVERY", "out_for_delivery", "delivered", 409],
  ["buyer", "SERVICE_DELIVERY", "verified", "canceled_by_buyer", 204],
  ["buyer", "SERVICE_DELIVERY", "await_pickup", "canceled_by_buyer", 409],
  ["buyer", "SERVICE_DELIVERY", "new", "accepted", 409],
  ["seller", "SERVICE_DELIVERY", "await_pickup", "canceled_by_seller", 204],
  ["seller", "SERVICE_DELIVERY", "accepted", "out_for_delivery", 409],
  ["seller", "SELF_DELIVERY", "out_for_delivery", "delivered", 409],
  ["stranger", "SERVICE_DELIVERY", "new", "accepted", 403],
] as const)(
  "the %s turning a %s from %s into %s gets %i",
  async (who, deliveryType, status, next, answer) => {
    const { deliveryOrders } = market.store;
    // The buyer's first order serves every row, so the seller's rows need it to be for an ad that
    // the seller may edit.
    const { id } = deliveryOrders.find(
      ({ buyerExternalID }) => buyerExternalID === people.buyer.externalID,
    ) as DeliveryOrder;
    deliveryOrders.update(id, { deliveryType, status });
    const path = `/api/delivery/user/${people[who].externalID}/offers/${id}`;
    expect((await market.call(people[who], "PATCH", path, { body: { status: next } })).status).toBe(answer);
    // A refusal has to leave the status as it was, not just answer with an error.
    expect(deliveryOrders.get(id)?.status).toBe(answer === 204 ? next : status);
  },
);

test("the default address stays, and nothing is ordered to a place without delivery", async () => {
  const { stranger } = people;
  const { addresses, ads } = market.store;
  const idOf = (name: string) =>
    addresses.find((one) => one.userExternalID === stranger.externalID && inLanguage(one.name, "en") === name)
      ?.id;
  const book = `/api/user/${stranger.externalID}/addressBook`;
  // Removing "Home" has to fail here also because the order further down is sent there.
  expect(
    (await market.call(stranger, "PATCH", `${book}/${idOf("Home")}`, { body: { is_deleted: true } })).status,
  ).toBe(400);

  const ad = ads.find(
    ({ state, deliveryInformation }) =>
      state === "active" && deliveryInformation?.deliveryType === "SELF_DELIVERY",
  );
  // Asks for the delivery service on an ad whose seller delivers; the answer below shows that the
  // ad decides and not the request.
  const order = (name: string) =>
    market.call(stranger, "POST", `/api/delivery/listing/${ad?.externalID}/offers`, {
      body: {
        delivery_address: idOf(name),
        name: "Maya",
        phone_number: "+96171000001",
        delivery_type: "SERVICE_DELIVERY",
      },
    });
  // The refused order must leave nothing behind, or the next one would be turned down as a second
  // open order for the same ad.
  expect((await order("Mountain house")).status).toBe(400);
  expect((await order("Home")).body).toMatchObject({ status: "new", deliveryType: "SELF_DELIVERY" });
});

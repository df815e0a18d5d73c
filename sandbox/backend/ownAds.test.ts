/*
 * Checks through the API what sellers can do with their own ads and what they get back: closing an
 * ad, reading its figures and seeing it run out. One market is opened before the tests and shared
 * by them all, so a change made by one test is seen by those after it. Each test therefore looks
 * up an ad by its present state instead of relying on a fixed ID.
 */
import { beforeAll, expect, test } from "vitest";
import { AS_APP, type Market, openMarket } from "./testing/index.ts";

let market: Market;

beforeAll(() => {
  market = openMarket();
});

/**
 * A function, because the market is not open yet when this module is loaded.
 */
const seller = () => market.userCalled("Rana Khoury");
const ownAd = (wanted: string) =>
  market.store.ads.find(
    ({ userExternalID, state }) => userExternalID === seller().externalID && state === wanted,
  );
const close = (externalID: string | undefined, body: object) =>
  market.call(seller(), "POST", `/api/listing/${externalID}/close/`, { body });

const SALE = { reason: "sold", soldType: "inside" };

// The first four rows fail on the ad's state, the last three on the body. "constructor" is a name
// that plain objects inherit, so a careless lookup of reasons would find it.
test.each([
  ["pending", { reason: "inactive" }, 409],
  ["sold", SALE, 409],
  ["rejected", SALE, 409],
  ["soft_rejected", SALE, 409],
  ["active", { ...SALE, buyerUserExternalID: "nobody" }, 400],
  ["active", { reason: "sold" }, 400],
  ["active", { reason: "constructor" }, 400],
])("an ad that is %s is not closed with %j", async (state, body, status) => {
  const ad = ownAd(state);
  expect((await close(ad?.externalID, body)).status).toBe(status);
  expect(market.store.ads.get(ad?.externalID ?? "")).toEqual(ad);
});

test("a deleted ad cannot be closed again", async () => {
  const externalID = ownAd("inactive")?.externalID;
  expect((await close(externalID, { reason: "deleted" })).status).toBe(204);
  expect((await close(externalID, { reason: "deleted" })).status).toBe(404);
});

test.each([
  ["Rana Khoury", 1],
  ["Karim Haddad", 0],
  [null, 0],
])("of the seller's figures, %s gets %i", async (name, count) => {
  // Asks for one ad, so an answer with figures has one key and an answer without them has none.
  const path = `/api/listing/reports/metrics?externalIDs=${ownAd("active")?.externalID}`;
  const { body } = await market.call(name ? market.userCalled(name) : null, "GET", path, { headers: AS_APP });
  expect(Object.keys(body)).toHaveLength(count);
});

test("what a promotion brought still counts once the ad is sold", async () => {
  const { externalID = "" } =
    market.store.ads.find(
      ({ userExternalID, state, activeProducts }) =>
        userExternalID === seller().externalID && state === "active" && !!activeProducts.featured_ad,
    ) ?? {};
  const figures = async () => {
    const path = `/api/listing/reports/metrics?externalIDs=${externalID}`;
    return (await market.call(seller(), "GET", path, { headers: AS_APP })).body;
  };
  const before = await figures();
  expect((await close(externalID, SALE)).status).toBe(204);
  expect(await figures()).toEqual(before);
  expect(market.store.ads.get(externalID)?.state).toBe("sold");
});

test("an ad ends with its time", async () => {
  const { externalID = "" } = ownAd("active") ?? {};
  // The time is in seconds, and the stored state is left alone.
  market.store.ads.update(externalID, { expiresAt: Math.floor(Date.now() / 1000) - 1 });
  const path = `/api/user/${seller().externalID}/ads/?ads_external_ids=${externalID}`;
  const [ad] = (await market.call(seller(), "GET", path)).body.results;
  expect(ad).toMatchObject({ state: "expired", virtualState: "expired" });
});

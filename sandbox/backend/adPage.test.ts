import { beforeAll, expect, test } from "vitest";
import { type Market, openMarket } from "./testing/index.ts";

let market: Market;

beforeAll(() => {
  market = openMarket();
});

const adOf = (name: string) => {
  const { externalID } = market.userCalled(name);
  return market.store.ads.find(({ userExternalID }) => userExternalID === externalID);
};

test.each([
  [null, ""],
  ["Karim Haddad", ""],
  ["Salma Jaber", "+9613200302"],
])("asked by %s, a hidden number reads %j", async (name, mobile) => {
  const user = name === null ? null : market.userCalled(name);
  const ad = adOf("Salma Jaber");
  const get = async (path: string) => (await market.call(user, "GET", path)).body;

  expect((await get(`/api/listing/?external_id=${ad?.externalID}`)).contactInfo.mobile).toBe(mobile);
  expect(await get(`/api/listing/${ad?.externalID}/contactInfo/`)).toEqual({
    mobile,
    phone: "",
    whatsapp: "",
  });
  expect((await get(`/api/users/search/?externalIDs=${ad?.userExternalID}`))[0].phoneNumber).toBeUndefined();
});

test("a report needs its own user's session and a known issue, and is taken once", async () => {
  const buyer = market.userCalled("Karim Haddad");
  const send = (user: typeof buyer | null, changes: object = {}) =>
    market.call(user, "POST", `/api/listing/id/${adOf("Salma Jaber")?.id}/complaints/`, {
      body: { issue: "fraud", description: "Wrong price", userID: buyer.externalID, ...changes },
    });

  expect((await send(null)).status).toBe(401);
  expect((await send(market.userCalled("Nour Farah"))).status).toBe(403);
  expect((await send(buyer, { issue: "2" })).status).toBe(400);
  expect((await send(buyer)).status).toBe(204);
  expect(await send(buyer)).toMatchObject({ status: 409, body: ["Ad already reported"] });
});

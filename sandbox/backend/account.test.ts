import { expect, test } from "vitest";
import { openMarket } from "./testing/index.ts";

const { call, store, userCalled, findAds } = openMarket();
const newcomer = userCalled("Kivo User");
const own = `/api/user/${newcomer.externalID}`;
const billing = `/api/user/billingInfo/${newcomer.externalID}`;
const complaint = `/api/user/${userCalled("Karim Haddad").externalID}/complaint`;
const business = {
  customer_type: "business",
  business_name: "Boats",
  customer_name: "Nadia",
  address_line_one: "Harbour 1",
  city: "Tyre",
};

test("a new user has chosen nothing and has no billing information", async () => {
  const { body: settings } = await call(newcomer, "GET", `${own}/settings/`);
  expect(new Set(Object.values(settings))).toEqual(new Set([false]));
  expect(await call(newcomer, "GET", billing)).toMatchObject({ status: 200, body: {} });
});

test.each([
  ["PATCH", `${own}/settings/`, { pushNotificationLanguage: "ar" }, 204],
  ["PATCH", `${own}/settings/`, { allowCallForPriceAds: true }, 400],
  ["PATCH", `${own}/settings/`, { showPhoneNumberInAds: "yes" }, 400],
  ["POST", billing, { customer_type: "residential", email: "" }, 200],
  ["POST", billing, business, 400],
  ["POST", billing, { ...business, vat_number: "123456789" }, 200],
  ["POST", complaint, { reason: "4", comment: "Spam" }, 204],
  ["POST", complaint, { reason: "7", comment: "Spam" }, 400],
  ["POST", complaint, { reason: "4", comment: "" }, 400],
  ["POST", complaint, { reason: "4", comment: "x".repeat(257) }, 400],
  ["POST", `${own}/image`, { fileURL: "/temp/other-1", imageExternalId: "other-1" }, 400],
])("%#: %s %s", async (method, path, body, status) => {
  expect((await call(newcomer, method, path, { body })).status).toBe(status);
});

test("the ads of a deactivated account are no longer found", async () => {
  const { externalID } = userCalled("Rana Khoury");
  const ofSeller = { term: { userExternalID: externalID } };
  expect(await findAds(ofSeller)).not.toEqual([]);
  store.users.update(externalID, { disabled: true });
  expect(await findAds(ofSeller)).toEqual([]);
});

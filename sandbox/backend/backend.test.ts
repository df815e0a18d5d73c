import sharp from "sharp";
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { AS_APP, type Market, openMarket, wait } from "./testing/index.ts";

let market: Market;

beforeAll(() => {
  market = openMarket();
});
beforeEach(() => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
});
afterEach(() => {
  vi.useRealTimers();
  market.sandbox.switches.reset();
});

async function uploadPhoto(imageName: string): Promise<string> {
  const { body } = await market.call(
    null,
    "GET",
    `/api/getUploadSignedURL/temp?imageName=${imageName}&acl=public-read`,
    {
      headers: AS_APP,
    },
  );
  const photo = await sharp({ create: { width: 800, height: 600, channels: 3, background: "teal" } })
    .jpeg()
    .toBuffer();
  const sent = await market.app.request(body.url, {
    method: "PUT",
    headers: { "content-type": "image/jpeg", "x-amz-acl": "public-read" },
    body: new Uint8Array(photo),
  });
  expect(sent.status).toBe(200);
  return body.url.split("?")[0];
}

const draft = (changes: object = {}) => ({
  id: 0,
  external_id: null,
  title: "Garden bench of olive wood",
  description: "Built by hand, seats three people. Call 70 123 456 to see it.",
  location_id: market.store.locations.find(({ slug }) => slug === "batroun")?.externalID,
  category_id: market.store.categories.find(({ slug }) => slug === "garden-outdoor")?.externalID,
  photos: [],
  extra_fields: { price: "180", price_type: "arranged", new_used: "2" },
  contact_info: { name: "Karim", mobile: "+96171112346", roles: ["show_phone_number"] },
  delivery_information: null,
  state: "pending",
  ...changes,
});

test("an ad that was posted with a photo is moderated, found by searches, closed and gone", async () => {
  const buyer = market.userCalled("Karim Haddad");
  const url = await uploadPhoto("bench-1");
  const photos = [{ order_index: 0, external_id: "bench-1", is_main: true, url }];

  const posted = await market.call(buyer, "POST", "/api/listing/upsert", { body: draft({ photos }) });
  expect(posted).toMatchObject({ status: 200, body: { state: "pending", product: null } });
  const externalID = String(posted.body.external_id);
  expect(await market.findAds({ term: { externalID } })).toEqual([]);

  await wait(2000);
  const [found] = await market.findAds({ term: { externalID } });
  expect(found).toMatchObject({
    title: "Garden bench of olive wood",
    price: 180,
    extraFields: { price: 180 },
  });
  const { body: ad } = await market.call(null, "GET", `/api/listing/?external_id=${externalID}`);
  expect(ad.description).toBe("Built by hand, seats three people. Call [redacted phone number] to see it.");
  const thumbnail = await market.app.request(`/thumbnails/${ad.photos[0].id}-400x300.webp`);
  expect(await sharp(await thumbnail.arrayBuffer()).metadata()).toMatchObject({
    format: "webp",
    width: 400,
    height: 300,
  });

  const close = { body: { reason: "sold", soldType: "outside" } };
  expect((await market.call(buyer, "POST", `/api/listing/${externalID}/close/`, close)).status).toBe(204);
  expect(await market.findAds({ term: { externalID } })).toEqual([]);
  const { body: own } = await market.call(buyer, "GET", `/api/user/${buyer.externalID}/ads/?states=sold`);
  expect(own.results.map((one: { externalID: string }) => one.externalID)).toContain(externalID);
});

test("the ad after the last free one waits until a package is bought and used", async () => {
  const user = market.userCalled("Maya Nassar");
  const category = market.store.categories.find(({ slug }) => slug === "jobs-offered")?.externalID;
  const location = market.store.locations.find(({ slug }) => slug === "achrafieh")?.externalID;
  const post = async () => {
    const body = draft({
      category_id: category,
      location_id: location,
      extra_fields: { salary_from: 500, price: 0 },
    });
    return (await market.call(user, "POST", "/api/listing/upsert", { body })).body;
  };
  const states = [await post(), await post(), await post(), await post()].map(({ state }) => state);
  expect(states).toEqual(["pending", "pending", "pending", "limited"]);
  const limited = await post();
  const { body: limits } = await market.call(
    user,
    "GET",
    `/api/user/${user.externalID}/limits/?category=${category}`,
  );
  expect(limits).toMatchObject([{ quota: 3, usedQuota: 3 }]);

  const { body: offers } = await market.call(
    user,
    "GET",
    `/api/listing/${limited.external_id}/packageOffers?roles=single`,
  );
  const order = {
    product_package_offers: [{ external_id: offers[0].packageOfferID, ad_id: limited.id }],
    platform: "mobile",
  };
  const { body: placed } = await market.call(user, "POST", "/api/payment/order", { body: order });
  const page = `/payment-selection/${placed.orderExternalID}`;
  const paid = await market.app.request(page, {
    method: "POST",
    headers: { cookie: `kc_access_token=${user.externalID}` },
    body: new URLSearchParams({
      choice: "pay",
      shown: await market.readShownOrder(user, placed.orderExternalID),
    }),
  });
  expect(paid.headers.get("location")).toBe(
    `/payments/packages/consume/ALL/success/${placed.orderExternalID}/payment`,
  );

  await wait(2000);
  expect(market.store.ads.get(limited.external_id)?.state).toBe("active");
  const { body: payments } = await market.call(user, "GET", `/api/user/${user.externalID}/payments`);
  expect(payments.results).toMatchObject([
    { total: offers[0].price, orderExternalID: placed.orderExternalID },
  ]);
});

describe("refusals", () => {
  const seller = () => market.userCalled("Rana Khoury");
  const own = (state: string) =>
    market.store.ads.find((ad) => ad.userExternalID === seller().externalID && ad.state === state)
      ?.externalID;
  const someAd = () => market.store.ads.find(({ userExternalID }) => userExternalID !== seller().externalID);
  const purchase = (index: number) =>
    market.store.purchases.filter(({ userExternalID }) => userExternalID === seller().externalID)[index]?.id;

  test.each<[string, number, unknown, () => [string | null, string, string, unknown?]]>([
    [
      "a stranger's wallet",
      401,
      { message: "Please log in" },
      () => [null, "GET", `/api/user/${seller().externalID}/wallet`],
    ],
    [
      "another user's wallet",
      403,
      expect.anything(),
      () => ["Karim Haddad", "GET", `/api/user/${seller().externalID}/wallet`],
    ],
    [
      "a deactivated account",
      403,
      expect.anything(),
      () => ["Layal Aoun", "GET", `/api/user/${market.userCalled("Layal Aoun").externalID}/wallet`],
    ],
    ["an unknown ad", 404, expect.anything(), () => [null, "GET", "/api/listing/?external_id=1"]],
    ["an unknown address", 404, expect.anything(), () => [null, "GET", "/api/nowhere"]],
    [
      "closing another user's ad",
      403,
      expect.anything(),
      () => ["Karim Haddad", "POST", `/api/listing/${own("active")}/close/`, { reason: "sold" }],
    ],
    [
      "an ad without its mandatory condition",
      422,
      { status: "error", messages: [{ field: "new_used", message: "Condition is needed" }] },
      () => ["Rana Khoury", "POST", "/api/listing/upsert", draft({ extra_fields: { price: 5 } })],
    ],
    [
      "an ad in a parent category",
      422,
      { status: "error", messages: [{ field: "category_id", message: expect.any(String) }] },
      () => ["Rana Khoury", "POST", "/api/listing/upsert", draft({ category_id: "95" })],
    ],
    [
      "a banned user's ad",
      403,
      expect.anything(),
      () => ["Tarek Hajj", "POST", "/api/listing/upsert", draft()],
    ],
    [
      "a package for a rejected ad",
      400,
      { message: "Cannot apply package on an rejected ad." },
      () => [
        "Rana Khoury",
        "POST",
        `/api/listing/${own("rejected")}/product/`,
        { productPurchaseID: String(purchase(0)) },
      ],
    ],
    [
      "an expired package",
      403,
      { message: "This product purchase has expired" },
      () => [
        "Rana Khoury",
        "POST",
        `/api/listing/${own("active")}/product/`,
        { productPurchaseID: String(purchase(4)) },
      ],
    ],
    [
      "a used-up package",
      403,
      { message: "The usages of this product type have already been exhausted" },
      () => [
        "Rana Khoury",
        "POST",
        `/api/listing/${own("active")}/product/`,
        { productPurchaseID: String(purchase(5)) },
      ],
    ],
    [
      "inviting somebody's agent",
      400,
      { user_email: ["existing_user"] },
      () => [
        "Samer Karam",
        "POST",
        "/api/agency/501/agent/invitation",
        { user_email: "rita.fares@example.com", user_name: "Rita" },
      ],
    ],
    [
      "an agent who invites",
      403,
      expect.anything(),
      () => [
        "Rita Fares",
        "POST",
        "/api/agency/501/agent/invitation",
        { user_email: "a@example.com", user_name: "A" },
      ],
    ],
    [
      "ordering one's own ad",
      403,
      expect.anything(),
      () => [
        "Rana Khoury",
        "POST",
        `/api/delivery/listing/${own("active")}/offers`,
        { delivery_address: 3000, name: "R", phone_number: "1" },
      ],
    ],
    [
      "a sender of metrics without credentials",
      401,
      expect.anything(),
      () => [null, "GET", `/api/listing/reports/metrics?externalIDs=${someAd()?.externalID}`],
    ],
  ])("%s", async (_what, status, body, request) => {
    const [name, method, path, sent] = request();
    const user = name === null ? null : market.userCalled(name);
    expect(await market.call(user, method, path, { body: sent })).toMatchObject({ status, body });
  });

  test("saved searches have names of their own, twenty at most, and come back as sent", async () => {
    const user = market.userCalled("Nour Farah");
    const path = `/api/user/${user.externalID}/searches/saved/`;
    const save = (name: string) =>
      market.call(user, "POST", path, {
        body: { name, freeTextQuery: "oud", locationRadius: "5", categoryExternalID: "9" },
      });
    expect((await save("Ouds")).body).toMatchObject({
      name: "Ouds",
      params: { freeTextQuery: "oud", locationRadius: "5" },
    });
    expect((await save("Ouds")).status).toBe(409);
    for (let made = 1; made < 20; made++) {
      expect((await save(`Search ${made}`)).status).toBe(200);
    }
    expect(await save("One more")).toMatchObject({
      status: 412,
      body: ["Maximum amount of saved searches exceeded"],
    });
    const { body: all } = await market.call(user, "GET", path);
    const other = market.userCalled("Karim Haddad");
    const foreign = `/api/user/${other.externalID}/searches/saved/${all[0].id}/`;
    expect((await market.call(other, "DELETE", foreign)).status).toBe(404);
    expect((await market.call(user, "DELETE", `${path}${all[0].id}/`)).status).toBe(204);
    expect((await market.call(user, "GET", path)).body).toHaveLength(19);
  });

  test("a saved ad that has ended leaves room for another", async () => {
    const user = market.userCalled("Nour Farah");
    const live = market.store.ads.filter(({ state }) => state === "active");
    const [first = "", second = "", third = ""] = live.map(({ externalID }) => externalID);
    const save = async (ad: string) =>
      (await market.call(user, "POST", `/api/user/${user.externalID}/favorites/${ad}/toggle/`)).status;
    market.sandbox.switches.set("mostFavorites", 1);
    expect([await save(first), await save(second)]).toEqual([204, 412]);
    market.store.ads.update(first, { state: "sold" });
    expect([await save(second), await save(third)]).toEqual([204, 412]);
  });
});

test("a list of pages brings every ad of the filter once and ends with null", async () => {
  const owner = market.userCalled("Samer Karam");
  const expected = market.store.ads.filter(
    ({ agencyExternalID, state }) => agencyExternalID === "501" && state === "active",
  );
  const seen: string[] = [];
  let next: string | null =
    "/api/agency/501/ads?include_category_descendants=true&page_size=10&states=active&states=featured&states=elite";
  while (next !== null) {
    const { body } = await market.call(owner, "GET", next);
    expect(body.count).toBe(expected.length);
    seen.push(...body.results.map(({ externalID }: { externalID: string }) => externalID));
    next = body.next;
  }
  expect(seen.toSorted()).toEqual(expected.map(({ externalID }) => externalID).toSorted());
});

test("a buyer orders, the seller accepts, and each step is seen by both", async () => {
  const seller = market.userCalled("Rana Khoury");
  const buyer = market.userCalled("Elie Mansour");
  const ad = market.store.ads.find(
    ({ userExternalID, state, deliveryInformation }) =>
      userExternalID === seller.externalID && state === "active" && deliveryInformation !== null,
  );
  const address = await market.call(buyer, "POST", `/api/user/${buyer.externalID}/addressBook`, {
    body: {
      name: "Home",
      address_line_one: "Port Street 3",
      address_line_two: "",
      location: market.store.locations.find(({ slug }) => slug === "jbeil")?.externalID,
      notes: "",
    },
  });
  const offers = `/api/delivery/listing/${ad?.externalID}/offers`;
  const order = {
    delivery_address: address.body.id,
    name: "Elie",
    phone_number: "+9613123123",
    delivery_type: "SERVICE_DELIVERY",
  };
  const placed = await market.call(buyer, "POST", offers, { body: order });
  expect(placed.body).toMatchObject({
    status: "new",
    ad: { externalID: ad?.externalID },
    deliveryAddress: { roles: ["allows_delivery"] },
  });
  expect((await market.call(buyer, "POST", offers, { body: order })).status).toBe(409);

  const step = (user: typeof seller, status: string) =>
    market.call(user, "PATCH", `/api/delivery/user/${user.externalID}/offers/${placed.body.id}`, {
      body: { status },
    });
  expect((await step(seller, "out_for_delivery")).status).toBe(409);
  expect((await step(seller, "accepted")).status).toBe(204);
  const { body: own } = await market.call(
    buyer,
    "GET",
    `/api/delivery/user/${buyer.externalID}/offers?status=active`,
  );
  expect(own).toMatchObject([{ id: placed.body.id, status: "accepted" }]);
  expect((await step(buyer, "canceled_by_buyer")).status).toBe(204);
  const { body: archived } = await market.call(
    buyer,
    "GET",
    `/api/delivery/user/${buyer.externalID}/offers?status=archived`,
  );
  expect(archived).toMatchObject([{ id: placed.body.id, status: "canceled_by_buyer" }]);
});

test("a demanded challenge stops requests until the page's work is done", async () => {
  const { app, call } = market;
  await call(null, "PUT", "/sandbox/challenge", {
    body: { schemes: ["tk-challenge", "tk-captcha"], refusals: 1 },
  });
  const refused = await call(null, "GET", "/api/categories");
  expect(refused.headers.get("www-authenticate")).toBe("tk-challenge, tk-captcha");

  const page = await app.request("/.tolvik/challenge/js/generate/html");
  const cookie = page.headers.get("set-cookie")?.split(";")[0] ?? "";
  const script = (await page.text()).match(/<script>([\s\S]*)<\/script>/)?.[1] ?? "";
  const message = await new Promise<string>((resolve) => {
    new Function("window", script)({ ReactNativeWebView: { postMessage: resolve } });
  });
  const { challengeSolution, secret } = JSON.parse(message);
  const validate = (solution: string) =>
    call(null, "POST", "/.tolvik/challenge/js/validate", {
      body: solution,
      headers: { cookie, "x-tk-co": secret },
    });
  expect((await validate("1")).status).toBe(403);
  expect((await validate(challengeSolution)).status).toBe(403);
  expect((await validate(challengeSolution)).headers.get("content-type")).toMatch("text/plain");
  expect((await call(null, "GET", "/api/categories", { headers: { cookie } })).status).toBe(200);
});

/*
 * Runs edits and new posts through the upsert route of one in-memory market and checks the state,
 * refusal or product that comes back. The tests share that market, so quotas, purchases and ads
 * changed by one are seen by the next. Each test makes its own ad with ownAd and sends it back
 * with edit, changing just what the case is about.
 */
import { beforeAll, expect, test } from "vitest";
import type { Ad, User } from "../../store/index.ts";
import { type Market, openMarket } from "../testing/index.ts";

let market: Market;
beforeAll(() => {
  market = openMarket();
  // Without this, a timer could turn a pending ad active in the middle of a test.
  market.sandbox.switches.set("moderationDelay", false);
});

const categoryOf = (slug: string) => market.store.categories.find((category) => category.slug === slug);
const placeOf = (slug: string) => market.store.locations.find((location) => location.slug === slug);

/** A copy of a live ad of the category that belongs to the user. */
function ownAd(user: User, slug: string, changes: Partial<Ad> = {}): Ad {
  const id = market.store.nextID();
  // The model has a photo and a price so that an unchanged edit gets past those checks, and a
  // refusal then comes from the field under test.
  const [model] = market.store.ads.filter(
    ({ categoryID, photos, extraFields }) =>
      categoryID === categoryOf(slug)?.id && photos.length > 0 && Number(extraFields.price) > 0,
  );
  const copy = { id, externalID: String(id), userExternalID: user.externalID, activeProducts: {} };
  return market.store.ads.put({
    ...(model as Ad),
    agencyExternalID: null,
    agentExternalID: null,
    ...copy,
    ...changes,
  });
}

/**
 * Resends the ad as it is stored. Entries in changes replace whole body fields, while those in
 * fields replace single extra fields.
 */
const edit = (user: User, ad: Ad, changes: object = {}, fields: object = {}) =>
  market.call(user, "POST", "/api/listing/upsert", {
    body: {
      id: ad.id,
      external_id: null,
      user_external_id: user.externalID,
      title: "A title that is long enough",
      description: "A description that is long enough.",
      category_id: market.store.categories.get(ad.categoryID)?.externalID,
      location_id: market.store.locations.get(ad.locationID)?.externalID,
      photos: ad.photos.map(({ id }) => ({ id })),
      extra_fields: { ...ad.extraFields, ...fields },
      ...changes,
    },
  });

// The body changes are functions because the table is built before beforeAll opens the market. In
// the location case the stored locationID 0 makes sure that the place sent differs from it. In the
// make case the stored extra fields are replaced as a whole, which removes the price, so the edit
// sends 900 to be refused for its make alone. Photo id 1 does not belong to the ad and comes
// without a url.
test.each<[string, string, Partial<Ad>, () => object, object]>([
  ["status", "cars-for-sale", { state: "sold" }, () => ({}), {}],
  ["category_id", "cars-for-sale", {}, () => ({ category_id: categoryOf("motorcycles")?.externalID }), {}],
  [
    "location_id",
    "mobile-numbers",
    { locationID: 0 },
    () => ({ location_id: placeOf("hamra")?.externalID }),
    {},
  ],
  ["price", "cars-for-sale", {}, () => ({}), { price: 0 }],
  ["price", "cars-for-sale", {}, () => ({}), { price_type: "free" }],
  ["price_type", "cars-for-sale", {}, () => ({}), { price_type: ["price"] }],
  ["model", "motorcycles", {}, () => ({}), { make: "1", model: "200" }],
  ["make", "cars-for-sale", { extraFields: { make: "2" } }, () => ({}), { price: 900, make: "1" }],
  ["photos", "cars-for-sale", {}, () => ({ photos: [{ id: 1 }] }), {}],
  [
    "pickup_address_id",
    "toys",
    {},
    () => ({ delivery_information: { weight: 1, pickup_address_id: 3003 } }),
    {},
  ],
  [
    "price",
    "toys",
    {},
    () => ({ delivery_information: { weight: 1, pickup_address_id: 3000 } }),
    { price: 5001, price_type: "price" },
  ],
  ["weight", "toys", {}, () => ({ delivery_information: { weight: 31, pickup_address_id: 3000 } }), {}],
])("an edit is refused by the field %s", async (field, slug, before, changes, fields) => {
  const seller = market.userCalled("Rana Khoury");
  const { status, body } = await edit(seller, ownAd(seller, slug, before), changes(), fields);
  expect([status, body.messages[0].field]).toEqual([422, field]);
});

// The user must have used up the free ads of the top-level category above motorcycles. The active
// ad still passes because its edit takes none.
test("without a free ad left, a live ad is edited, an expired one is limited and a rejected one refused", async () => {
  const user = market.userCalled("Elie Mansour");
  const answerFor = async (state: Ad["state"]) =>
    (await edit(user, ownAd(user, "motorcycles", { state }))).body;
  expect(await answerFor("active")).toMatchObject({ state: "pending" });
  expect(await answerFor("expired")).toMatchObject({ state: "limited" });
  expect(await answerFor("rejected")).toMatchObject({ messages: [{ field: "state" }] });
});

test("an admin edits an agent's ad, which stays the agent's", async () => {
  const agent = market.userCalled("Rita Fares");
  const { agencyExternalID } =
    market.store.agents.find((one) => one.userExternalID === agent.externalID) ?? {};
  // The ad carries the agent's agency, which is what sets the admin apart from the outsider who
  // gets 403.
  const ad = ownAd(agent, "toys", { agencyExternalID });
  expect((await edit(market.userCalled("Karim Haddad"), ad)).status).toBe(403);
  expect((await edit(market.userCalled("Samer Karam"), ad)).status).toBe(200);
  expect(market.store.ads.get(ad.externalID)?.userExternalID).toBe(agent.externalID);
});

test("a purchase that applies itself features the next new ad, and stops it once it has expired", async () => {
  const seller = market.userCalled("Rana Khoury");
  // This purchase needs at least two uses left. Were the first post to use up the last one, it
  // would stop applying itself, and the second post would not find it and so not be refused.
  const purchase = market.store.purchases.find(({ appliesItself }) => appliesItself === true);
  market.store.uploads.put({ imageName: "bike", contentType: "image/jpeg", content: "", isPublic: true });
  // The id 0 makes this a new ad, which has no photos of its own to name by id, so the photo comes
  // as the address of an upload.
  const post = () => edit(seller, ownAd(seller, "bicycles"), { id: 0, photos: [{ url: "/temp/bike" }] });

  expect((await post()).body).toMatchObject({ product: "featured", product_purchase_id: purchase?.id });
  market.store.purchases.update(purchase?.id ?? 0, { expiresAt: new Date(0).toISOString() });
  expect((await post()).body.messages).toEqual([{ field: "?", message: "Product purchase has expired" }]);
});

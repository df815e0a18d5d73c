import type { Context } from "hono";
import type { AdContactInfo, AdDeliveryInformation, UpsertAdReply } from "src/domain";
import { type Ad, slugOf, type Text, type User } from "../../store/index.ts";
import { DAY } from "../../time.ts";
import { type Body, textIn } from "../body.ts";
import type { Desk } from "../desk.ts";
import { productOf } from "../documents/ads.ts";
import { Refusal } from "../refusal.ts";
import { mayEdit, requireUser } from "../session.ts";
import { takeFreeAd } from "./limits.ts";
import { moderateSoon } from "./moderation.ts";
import { checkPhotos } from "./photos.ts";
import { checkCategory, checkExtraFields, checkLocation, checkTexts, refuse } from "./validate.ts";

const LIFE_IN_DAYS = 60;
const PHONE_NUMBER = /\+?\d(?:[\s.-]?\d){6,14}/g;
const CLOSED_STATES = new Set(["deleted", "archived"]);

/** Numbers stay out of descriptions: buyers ask for them by pressing the mark. */
const withoutNumbers = (text: string) =>
  text.replace(PHONE_NUMBER, (number) =>
    number.replace(/\D/g, "").length >= 8 ? "[redacted phone number]" : number,
  );

/** People write in one language; a text that stayed as it was keeps its translation. */
const bothLanguages = (text: string, before: Text | undefined): Text =>
  before !== undefined && (before.en === text || before.ar === text) ? before : { en: text, ar: text };

function readContact(body: Body, user: User): AdContactInfo {
  const given = (body.contact_info ?? {}) as Partial<AdContactInfo>;
  return {
    name: given.name || user.name,
    mobile: given.mobile ?? "",
    roles: Array.isArray(given.roles) ? given.roles : [],
  };
}

function readDelivery({ store }: Desk, body: Body, user: User): AdDeliveryInformation | null {
  const given = body.delivery_information as Record<string, number | string | null> | null | undefined;
  if (!given) {
    return null;
  }
  const number = (name: string) => (given[name] === "" || given[name] == null ? null : Number(given[name]));
  const pickupAddressID = number("pickup_address_id");
  const address = pickupAddressID === null ? undefined : store.addresses.get(pickupAddressID);
  if (pickupAddressID !== null && address?.userExternalID !== user.externalID) {
    refuse("pickup_address_id", "This address is not in your address book");
  }
  return {
    weight: number("weight") ?? 0.1,
    height: number("height"),
    width: number("width"),
    length: number("length"),
    pickupAddressID,
    deliveryType: given.delivery_type === "SELF_DELIVERY" ? "SELF_DELIVERY" : "SERVICE_DELIVERY",
  };
}

function findEdited(desk: Desk, body: Body, user: User): Ad | null {
  const externalID = textIn(body, "external_id");
  if (externalID === "" && !body.id) {
    return null;
  }
  const ad = desk.store.ads.get(externalID);
  if (ad === undefined || (body.id && ad.id !== body.id)) {
    return refuse("id", "There is no such ad");
  }
  if (!mayEdit(desk, user, ad)) {
    throw new Refusal(403, "This ad belongs to another user");
  }
  return CLOSED_STATES.has(ad.state) ? refuse("state", "This ad can no longer be edited") : ad;
}

function createAd(desk: Desk, user: User): Omit<Ad, keyof ReturnType<typeof readContent>> {
  const id = desk.store.nextID();
  const now = desk.now();
  const agent = desk.store.agents.find(({ userExternalID }) => userExternalID === user.externalID);
  return {
    id,
    externalID: String(id),
    userExternalID: user.externalID,
    agencyExternalID: agent?.agencyExternalID ?? null,
    agentExternalID: agent?.externalID ?? null,
    type: "general",
    state: "pending",
    videos: [],
    panoramas: [],
    documents: [],
    activeProducts: {},
    createdAt: now,
    timestamp: now,
    productRefreshedAt: null,
    expiresAt: now + LIFE_IN_DAYS * DAY,
  };
}

function readContent(desk: Desk, body: Body, user: User, edited: Ad | null) {
  const { title, description } = checkTexts(body);
  const category = checkCategory(desk, body);
  const location = checkLocation(desk, body, category);
  return {
    title: bothLanguages(title, edited?.title),
    description: bothLanguages(withoutNumbers(description), edited?.description),
    slug: slugOf(title) || "ad",
    categoryID: category.id,
    locationID: location.id,
    purpose: category.purpose,
    extraFields: {
      ...checkExtraFields(desk, body, category),
      ...(user.isVerified ? { seller_verified: "yes" } : {}),
    },
    photos: checkPhotos(desk, body, category),
    contactInfo: readContact(body, user),
    deliveryInformation: readDelivery(desk, body, user),
    geography: location.geography,
    stateMessage: null,
    longMessage: null,
    updatedAt: desk.now(),
  };
}

/** Posts a new ad or changes one. A new one beyond the free ones stays "limited" until it is paid for. */
export function upsertAd(desk: Desk, context: Context, body: Body): UpsertAdReply {
  const user = requireUser(desk, context);
  if (user.state === "banned" || user.state === "light_banned") {
    throw new Refusal(403, "Your account is suspended");
  }
  const edited = findEdited(desk, body, user);
  const owner = (edited && desk.store.users.get(edited.userExternalID)) ?? user;
  const sentOwner = textIn(body, "user_external_id");
  if (sentOwner !== "" && sentOwner !== owner.externalID) {
    throw new Refusal(403, "Ads are posted in your own name");
  }
  const content = readContent(desk, body, owner, edited);
  const ad: Ad = { ...(edited ?? createAd(desk, user)), ...content };
  const wasLimited = edited?.state === "limited";
  if (edited === null || wasLimited) {
    ad.state = takeFreeAd(desk, owner, ad.categoryID) ? "pending" : "limited";
  } else {
    ad.state = "pending";
    ad.expiresAt = Math.max(ad.expiresAt, desk.now() + LIFE_IN_DAYS * DAY);
  }
  desk.store.ads.put(ad);
  if (ad.state === "pending") {
    moderateSoon(desk, ad);
  }
  return {
    id: ad.id,
    external_id: ad.externalID,
    state: ad.state,
    product: productOf(ad, desk.now()),
    product_purchase_id: null,
  };
}

/*
 * Checks a submitted ad, stores it as a new ad or over the one it edits, and answers with the
 * state it ended in. upsertAd settles who sends it, which ad is meant and who owns that ad;
 * readContent then checks the fields, and a new ad is matched with a purchase that applies itself.
 * Each of these steps can refuse by throwing, so stateAfterPosting, which may take a free ad, runs
 * after them and their refusals cost no quota. Once stored, a pending ad may use up the purchase
 * and is handed to moderation.
 */
import type { Context } from "hono";
import type { AdContactInfo, AdState, UpsertAdReply } from "src/domain";
import { type Ad, slugOf, type Text, type User } from "../../store/index.ts";
import { DAY } from "../../time.ts";
import { type Body, textIn } from "../body.ts";
import type { Desk } from "../desk.ts";
import { productOf } from "../documents/ads.ts";
import { consume } from "../promotion.ts";
import { Refusal } from "../refusal.ts";
import { mayEdit, requireUser } from "../session.ts";
import { checkDelivery } from "./delivery.ts";
import { checkExtraFields } from "./extraFields.ts";
import { hasFreeAd, takeFreeAd } from "./limits.ts";
import { moderateSoon } from "./moderation.ts";
import { withoutPhoneNumbers } from "./phoneNumbers.ts";
import { checkPhotos } from "./photos.ts";
import { findSelfApplyingPurchase } from "./selfApplyingPurchase.ts";
import { checkCategory, checkLocation, checkTexts, refuse } from "./validate.ts";

const LIFE_IN_DAYS = 60;
const CLOSED_STATES: ReadonlySet<AdState> = new Set(["deleted", "archived", "sold"]);
/** An ad in one of these states needs a free post to go live. */
const UNPOSTED_STATES: ReadonlySet<AdState> = new Set(["limited", "inactive", "expired"]);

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

/**
 * Gives null for a new ad, which is any body without an id, or with id 0. Otherwise the ad must
 * exist, be editable by this user and not be closed, checked in that order. An external_id may be
 * left empty, but one that is given must match the ad found by id.
 */
function findEdited(desk: Desk, body: Body, user: User): Ad | null {
  if (!body.id) {
    return null;
  }
  const ad = desk.store.ads.find(({ id }) => id === body.id);
  if (ad === undefined || ![ad.externalID, ""].includes(textIn(body, "external_id"))) {
    return refuse("id", "There is no such ad");
  }
  if (!mayEdit(desk, user, ad)) {
    throw new Refusal(403, "This ad belongs to another user");
  }
  return CLOSED_STATES.has(ad.state) ? refuse("status", "This ad can no longer be edited") : ad;
}

/**
 * Supplies what the sender does not write. The return type leaves out the keys of readContent, so
 * the two together must fill a whole Ad, and a field dropped from one has to be added to the
 * other.
 */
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

interface Poster {
  /** Who sends the ad: its owner, or somebody of its agency. */
  user: User;
  /**
   * Name, badge and quota come from the owner, even when a colleague sends the ad.
   */
  owner: User;
}

/**
 * Builds the part of the ad that each upsert replaces. The category comes first because location,
 * extra fields and photos are checked against it, and the price for delivery comes from the
 * checked extra fields. Phone numbers leave the description before it is compared with the stored
 * one, so both sides of that comparison carry the marks. Geography is kept while the location
 * stays the same.
 */
function readContent(desk: Desk, body: Body, { user, owner }: Poster, edited: Ad | null) {
  const category = checkCategory(desk, body, edited);
  const location = checkLocation(desk, body, category, edited);
  const { title: writtenTitle, description } = checkTexts(body);
  const title = bothLanguages(writtenTitle, edited?.title);
  const extraFields = checkExtraFields(desk, body, category, edited);
  return {
    title,
    description: bothLanguages(withoutPhoneNumbers(description), edited?.description),
    slug: slugOf(title.en) || "ad",
    categoryID: category.id,
    locationID: location.id,
    purpose: category.purpose,
    extraFields: {
      ...extraFields,
      ...(owner.isVerified ? { seller_verified: "yes" } : {}),
    },
    photos: checkPhotos(desk, body, category, edited),
    contactInfo: readContact(body, owner),
    deliveryInformation: checkDelivery(desk, body, extraFields.price, [user, owner]),
    geography: edited?.locationID === location.id ? edited.geography : location.geography,
    stateMessage: null,
    longMessage: null,
    updatedAt: desk.now(),
  };
}

/**
 * A new, limited, inactive or expired ad takes a free ad, and becomes limited when none is left. A
 * rejected ad only needs one to be left and does not take it: with 2 of 2 used it is refused, with
 * 1 of 2 it goes to pending and the count stays at 1. Other edits, such as of an active ad, go to
 * pending without regard to the quota.
 */
function stateAfterPosting(desk: Desk, owner: User, categoryID: number, edited: Ad | null): AdState {
  if (edited === null || UNPOSTED_STATES.has(edited.state)) {
    return takeFreeAd(desk, owner, categoryID) ? "pending" : "limited";
  }
  return edited.state === "rejected" && !hasFreeAd(desk, owner, categoryID)
    ? refuse("state", "Limit cannot be consumed for a rejected ad")
    : "pending";
}

/** Posts a new ad or changes one. An ad beyond the free ones stays "limited" until it is paid for. */
export function upsertAd(desk: Desk, context: Context, body: Body): UpsertAdReply {
  const user = requireUser(desk, context);
  if (user.state === "banned" || user.state === "light_banned") {
    throw new Refusal(403, "Your account is suspended");
  }
  const edited = findEdited(desk, body, user);
  // For a new ad the owner is the sender, who also stands in when the owner's record is not found.
  const owner = (edited && desk.store.users.get(edited.userExternalID)) ?? user;
  const content = readContent(desk, body, { user, owner }, edited);
  const purchase = edited ? undefined : findSelfApplyingPurchase(desk, owner, content.categoryID);
  // Later spreads win, so an edit keeps its id, owner and products while content, state and expiry
  // are replaced. The expiry can only move forward: an ad with 10 days left gets 60, one with 70
  // days left keeps them. A rejected ad is marked for a second look, and the mark survives further
  // edits until moderation clears it.
  const ad = desk.store.ads.put({
    ...(edited ?? createAd(desk, user)),
    ...content,
    state: stateAfterPosting(desk, owner, content.categoryID, edited),
    awaitsSecondLook: edited?.state === "rejected" || edited?.awaitsSecondLook,
    expiresAt: Math.max(edited?.expiresAt ?? 0, desk.now() + LIFE_IN_DAYS * DAY),
  });
  // A limited ad leaves the purchase unused. After a use, the purchase goes on applying itself
  // only while uses remain: with usages 0 and usageLimit 1, 1 < 1 is false and it stops.
  const applied = ad.state === "pending" ? purchase : undefined;
  if (applied) {
    consume(desk, ad, applied);
    desk.store.purchases.update(applied.id, { appliesItself: applied.usages + 1 < applied.usageLimit });
  }
  if (ad.state === "pending") {
    moderateSoon(desk, ad);
  }
  // The product is read from the stored ad again, because the ad held here dates from before the
  // purchase was consumed.
  return {
    id: ad.id,
    external_id: Number(ad.externalID),
    state: ad.state,
    product: productOf(desk.store.ads.get(ad.externalID) ?? ad, desk.now()),
    product_purchase_id: applied?.id ?? null,
  };
}

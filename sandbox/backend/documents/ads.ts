/*
 * Builds the two documents that an ad is answered with, a full and a lite one, from the stored ad
 * and the desk. Both spread the result of one common builder and add what is particular to their
 * format. The promotion and the visible state depend on the time, so the builder reads the clock
 * once and hands that second to the helpers that need it. Category and location paths are kept in
 * the desk's maps and shared between documents, while the rest is worked out anew for each call.
 */
import type {
  ActiveProducts,
  AdAgentDocument,
  AdCategoryDocument,
  AdLocationDocument,
  AdState,
  AdVirtualState,
  FormattedExtraFieldDocument,
  FullAdDocument,
  ImageData,
  LiteAdDocument,
} from "src/domain";
import type { Ad, CategoryField, FieldChoice } from "../../store/index.ts";
import { DAY } from "../../time.ts";
import type { Desk } from "../desk.ts";
import { type Language, textTwins, twins } from "../language.ts";
import { popularityOf } from "../popularity.ts";
import { agencyDocument } from "./agencies.ts";

/**
 * The English name comes first and the Arabic second; the common builder takes the pair apart in
 * that order.
 */
const PRODUCT_NAMES: Record<string, [en: string, ar: string]> = {
  elite: ["Elite", "نخبة"],
  featured: ["Featured", "مميز"],
};

/**
 * The weight of a promotion in the lite document. An ad without a running product is missing here
 * and gets 1 there, so elite, featured and plain ads score 3, 2 and 1.
 */
const PRODUCT_SCORES: Record<string, number> = { elite: 3, featured: 2 };

/** Attributes that have a place of their own on the ad's page. */
const NOT_LISTED = new Set(["price", "secondary_price"]);

/**
 * One formatter serves both languages, so grouped numbers look the same in the Arabic value:
 * 1250000 becomes "1,250,000" in either.
 */
const DIGITS = new Intl.NumberFormat("en");

/**
 * These names are also stems of other keys: with "_ad" they give the key in activeProducts, with
 * "_pending" a virtual state. Renaming one breaks both.
 */
type Product = "elite" | "featured";

/** The promotion that the ad carries now. */
export function productOf({ activeProducts }: Ad, now: number): Product | null {
  // A product the ad does not have counts as expired at 0. The comparison is strict, so a product
  // is over in the very second of its expiresAt.
  const isRunning = (type: keyof typeof activeProducts) => (activeProducts[type]?.expiresAt ?? 0) > now;
  // Elite is asked first and hides a featured promotion that runs at the same time.
  return isRunning("elite_ad") ? "elite" : isRunning("featured_ad") ? "featured" : null;
}

/**
 * The Record type demands an entry for each AdState, so a newly added state fails to compile until
 * it is mapped here. The mapping cannot be reversed, as inactive and deleted share "disabled".
 */
const VIRTUAL_STATES: Record<AdState, AdVirtualState> = {
  active: "active",
  pending: "moderation_pending",
  inactive: "disabled",
  deleted: "disabled",
  sold: "sold",
  archived: "outdated",
  rejected: "moderation_hard_reject",
  soft_rejected: "moderation_soft_reject",
  expired: "expired",
  limited: "limited",
};

/**
 * For ads in these states the common builder answers an expiresAt of 0 instead of the stored time.
 */
const NEVER_LIVE: readonly AdState[] = ["pending", "limited", "rejected", "soft_rejected"];

/** The state as people see it. */
export function virtualStateOf(ad: Ad, now: number): AdVirtualState {
  // This has to come before the promotions are looked at. Otherwise a promoted ad that awaits its
  // second look would come out as "elite_pending" and not as rejected.
  if (ad.state === "pending" && ad.awaitsSecondLook) {
    return VIRTUAL_STATES.rejected;
  }
  // An ad that expired 31 days ago reads "outdated", the same as an archived one; at exactly 30
  // days it is still "expired". The stored state does not change.
  if (ad.state === "expired" && now - ad.expiresAt > 30 * DAY) {
    return "outdated";
  }
  // From here on a running product can replace the plain state. An active ad with a running elite
  // product is simply "elite".
  const product = productOf(ad, now);
  if (product !== null && ad.state === "active") {
    return product;
  }
  // A pending ad with a running product becomes "elite_pending" or "featured_pending". In the
  // remaining states the promotion is left out of sight, so a sold ad stays "sold" even while its
  // product runs.
  return product !== null && ad.state === "pending" ? `${product}_pending` : VIRTUAL_STATES[ad.state];
}

/**
 * Copies the products that still run and drops the rest, including any type outside the three
 * listed. The expiry test is the same as in productOf, so the two agree when they are given the
 * same time.
 */
function runningProducts({ activeProducts }: Ad, now: number): ActiveProducts {
  const running: ActiveProducts = {};
  for (const type of ["elite_ad", "featured_ad", "auto_refresh_ad"] as const) {
    const product = activeProducts[type];
    if (product && product.expiresAt > now) {
      running[type] = product;
    }
  }
  return running;
}

/**
 * The address is made from the photo's id, not its externalID, and has the size 800x600 fixed in
 * it. The caller passes the photo's place in the ad as orderIndex.
 */
export const imageDocument = (
  { origin }: Desk,
  { id, externalID }: Ad["photos"][number],
  orderIndex: number,
): ImageData => ({
  id,
  externalID,
  url: `${origin}/thumbnails/${id}-800x600.jpeg`,
  orderIndex,
});

/**
 * The first stored photo is the cover, so reordering the photos changes it. An ad without photos
 * gives null.
 */
export function coverPhotoOf(desk: Desk, { photos: [cover] }: Ad): ImageData | null {
  return cover === undefined ? null : imageDocument(desk, cover, 0);
}

/**
 * A field keeps its choices in several lists under keys. They are joined into one here, since a
 * label is looked up by value whatever key it stands under.
 */
const choicesOf = ({ choices }: CategoryField): FieldChoice[] => Object.values(choices).flat();

/**
 * Values are compared as text, so a stored number 3 finds the choice "3". A value that is not
 * among the choices is shown as it is instead of failing.
 */
const labelIn = (choices: readonly FieldChoice[], value: string | number, language: Language): string =>
  choices.find((choice) => choice.value === String(value))?.label[language] ?? String(value);

/**
 * Turns one stored value into what people read. A list is translated entry by entry and stays a
 * list, a single value of a field with choices becomes its label, and anything else is printed as
 * a number or as plain text.
 */
function formatValue(
  field: CategoryField,
  value: string | number | string[],
  language: Language,
): string | string[] {
  const choices = choicesOf(field);
  if (Array.isArray(value)) {
    return value.map((one) => labelIn(choices, one, language));
  }
  if (choices.length > 0) {
    return labelIn(choices, value, language);
  }
  // A formattable field has to hold something Number can read: "125000" gives "125,000", while
  // other text would print as NaN.
  return field.roles.includes("formattable") ? DIGITS.format(Number(value)) : String(value);
}

/**
 * Walks the fields of the ad's category, not the ad's own attributes. The result therefore follows
 * the catalogue's order, and an attribute that the category does not define is left out here
 * though it stays in extraFields.
 */
function formattedFields({ catalogue }: Desk, ad: Ad): FormattedExtraFieldDocument[] {
  return catalogue.fieldsOf(ad.categoryID).flatMap((field) => {
    // Missing and null are treated alike and dropped through the empty list that flatMap removes.
    // A stored 0 or empty text is a value and is kept.
    const value = ad.extraFields[field.attribute] ?? null;
    return value === null || NOT_LISTED.has(field.attribute)
      ? []
      : {
          attribute: field.attribute,
          name: field.name.en,
          name_l1: field.name.ar,
          formattedValue: formatValue(field, value, "en"),
          formattedValue_l1: formatValue(field, value, "ar"),
        };
  });
}

/** Made once for each category and place: thousands of ads share them. */
function remembered<Document>(known: Map<number, Document>, id: number, make: () => Document): Document {
  // The maps live as long as the desk and nothing here clears them, so a category or place that
  // changes after its first use keeps its old path. Callers get the same array back and must not
  // modify it.
  const document = known.get(id) ?? make();
  known.set(id, document);
  return document;
}

/**
 * The slug is the same in both languages, hence it is passed twice to fill slug and slug_l1.
 */
const categoryPath = ({ catalogue, categoryPaths }: Desk, { categoryID }: Ad): AdCategoryDocument[] =>
  remembered(categoryPaths, categoryID, () =>
    catalogue.categories.pathOf(categoryID).map(({ id, externalID, level, name, slug }) => ({
      id,
      externalID,
      level,
      ...textTwins("name", name),
      ...twins("slug", slug, slug),
    })),
  );

/**
 * Works as categoryPath does, with a map of its own, because a category and a location may have
 * the same number as id.
 */
const locationPath = ({ catalogue, locationPaths }: Desk, { locationID }: Ad): AdLocationDocument[] =>
  remembered(locationPaths, locationID, () =>
    catalogue.locations.pathOf(locationID).map(({ id, externalID, level, name, slug, roles, geography }) => ({
      id,
      externalID,
      level,
      ...textTwins("name", name),
      ...twins("slug", slug, slug),
      roles,
      geography,
    })),
  );

/**
 * The document wants a list, but an ad has at most one agent. No agent and an agent the store does
 * not know both give an empty list.
 */
function agentsOf({ store }: Desk, { agentExternalID }: Ad): AdAgentDocument[] {
  const agent = agentExternalID === null ? undefined : store.agents.get(agentExternalID);
  return agent
    ? [{ external_id: agent.externalID, user_external_id: agent.userExternalID, name: agent.name.en }]
    : [];
}

/**
 * Longitude goes first, the reverse of how coordinates are usually spoken. An ad without
 * coordinates gives an empty array, not null.
 */
const pointOf = ({ geography }: Ad): [number, number] | [] =>
  geography ? [geography.lng, geography.lat] : [];

/** What ads have in both formats. */
function shared(desk: Desk, ad: Ad) {
  // Read once for the product, the virtual state and the running products. Separate readings could
  // straddle an expiry and yield a document that contradicts itself.
  const now = desk.now();
  const product = productOf(ad, now);
  // Without a product both names are empty, but they go unused then because productInfo is null.
  const [en, ar] = (product && PRODUCT_NAMES[product]) ?? ["", ""];
  const agency = ad.agencyExternalID === null ? undefined : desk.store.agencies.get(ad.agencyExternalID);
  // Extra fields are loosely typed, so the price counts only when it is a number; otherwise the
  // document says 0.
  const { price } = ad.extraFields;
  // Attributes stored as null are removed from extraFields, so a reader sees a missing key
  // instead. The tag for exchange is derived from price_type and not stored on the ad.
  return {
    id: ad.id,
    externalID: ad.externalID,
    title: ad.title.en,
    title_l1: ad.title.ar,
    slug: ad.slug,
    purpose: ad.purpose,
    state: ad.state,
    virtualState: virtualStateOf(ad, now),
    product,
    activeProducts: runningProducts(ad, now),
    productInfo: product && {
      ...twins("name", en, ar),
      expiresAt: ad.activeProducts[`${product}_ad`]?.expiresAt ?? now,
    },
    price: typeof price === "number" ? price : 0,
    extraFields: Object.fromEntries(Object.entries(ad.extraFields).filter(([, value]) => value !== null)),
    formattedExtraFields: formattedFields(desk, ad),
    category: categoryPath(desk, ad),
    location: locationPath(desk, ad),
    photoCount: ad.photos.length,
    videoCount: ad.videos.length,
    panoramaCount: ad.panoramas.length,
    documentCount: ad.documents.length,
    documentsTags: ad.documents.map(({ tag }) => tag),
    agency: agency ? agencyDocument(desk, agency) : null,
    agents: agentsOf(desk, ad),
    adTags:
      ad.extraFields.price_type === "exchange"
        ? [{ ...twins("name", "Exchange", "للمبادلة"), order: 5 }]
        : [],
    userExternalID: ad.userExternalID,
    createdAt: ad.createdAt,
    updatedAt: ad.updatedAt,
    timestamp: ad.timestamp,
    productRefreshedAt: ad.productRefreshedAt,
    expiresAt: NEVER_LIVE.includes(ad.state) ? 0 : ad.expiresAt,
    geography: ad.geography,
    geo_point: pointOf(ad),
    sourceID: ad.externalID,
    favoriteCount: popularityOf(desk, ad).favoriteCount,
  };
}

/** An ad as the backend's own addresses answer it. */
export function fullAdDocument(desk: Desk, ad: Ad): FullAdDocument {
  // An ad without a message from moderation still gets both stateMessage keys, set to null.
  const { stateMessage } = ad;
  return {
    ...shared(desk, ad),
    format: "full",
    type: ad.type,
    description: ad.description.en,
    description_l1: ad.description.ar,
    ...twins("stateMessage", stateMessage?.en ?? null, stateMessage?.ar ?? null),
    photos: ad.photos.map((photo, index) => imageDocument(desk, photo, index)),
    videos: ad.videos.map((url) => ({ url })),
    panoramas: ad.panoramas.map((url) => ({ url })),
    documents: ad.documents.map(({ externalID, tag }) => ({
      externalID,
      tag,
      fileSource: `${desk.origin}/files/${externalID}.pdf`,
    })),
    contactInfo: ad.contactInfo,
    deliveryInformation: ad.deliveryInformation,
  };
}

/** An ad as the search cluster holds it. */
export function liteAdDocument(
  desk: Desk,
  ad: Ad,
): LiteAdDocument & { description: string; description_l1: string } {
  // The product found here decides the score below as well, so both rest on the same reading of
  // the clock.
  const common = shared(desk, ad);
  // The mobile number is blanked after the contact details are spread; the other way round the
  // stored number would win. The cover is given separately and also remains the first of the
  // photos.
  return {
    ...common,
    format: "lite",
    description: ad.description.en,
    description_l1: ad.description.ar,
    coverPhoto: coverPhotoOf(desk, ad),
    photos: ad.photos.map((photo, index) => imageDocument(desk, photo, index)),
    contactInfo: { ...ad.contactInfo, mobile: "" },
    isDeliverable: ad.deliveryInformation !== null,
    productScore: PRODUCT_SCORES[common.product ?? ""] ?? 1,
  };
}

/*
 * Adds sellers and ads with unusual combinations of contact ways, documents, delivery and price
 * fields. New sellers are created first, as private accounts or with an agency on top, and the
 * resulting seller is passed on with each wish for an ad. The shared offer step has the factory
 * invent an ad and then lays the wish over it, so a change function can read what was invented
 * before replacing it. Categories, locations and the known agency owner must be in the scene
 * already.
 */
import type { Agency } from "../../records.ts";
import type { Ad } from "../../types.ts";
import { createAccount, type User } from "../../user.ts";
import type { Seller } from "../ads/index.ts";
import { emptyProfile, USUAL_SETTINGS } from "../profiles.ts";
import type { Scene } from "./index.ts";

const COLLECTED_ADS = 30;
const DOCUMENT_TAGS = [
  "car_document",
  "inspection_sheet",
  "auction_sheet",
  "document",
  "managed",
  "verified",
] as const;

/**
 * Mixes tags, entities, bare angle brackets and a link in one text. The doubly escaped part
 * becomes R&amp;D when decoded once and R&D when decoded twice, so it shows how often a page
 * decodes.
 */
const FORMATTED_DESCRIPTION = {
  en: `<b>First owner</b>, serviced by Haddad &amp; Sons, parts from R&amp;amp;D Auto.
Fuel use < 8 litres in the city and > 5 on the highway.
New tyres, new battery, two keys.
The service book is at https://garage.example.com/book/2291
Viewing on weekdays after 5 pm.
Call me: [redacted phone number]
Or my brother: [redacted phone number]`,
  ar: `<b>مالك أول</b>، الصيانة لدى حداد وأولاده والقطع من R&amp;amp;D Auto.
الاستهلاك أقل من 8 لترات داخل المدينة.
إطارات جديدة وبطارية جديدة ومفتاحان.
دفتر الصيانة على https://garage.example.com/book/2291
المعاينة أيام الأسبوع بعد الخامسة مساءً.
اتصل بي: [redacted phone number]
أو بأخي: [redacted phone number]`,
};

/**
 * A wish for one ad. Category and place are slugs, and an omitted place means hamra.
 */
interface Offer {
  category: string;
  seller: Seller;
  place?: string;
  photoCount?: number;
  /**
   * Replaces the whole list of contact roles; when omitted, phone and chat are allowed.
   */
  ways?: Ad["contactInfo"]["roles"];
  /** What to lay over the invented ad. */
  change?: (ad: Ad) => Partial<Ad>;
}

function offer({ tables, factory, categories }: Scene, wish: Offer): void {
  const { category, place = "hamra", seller, photoCount, ways, change } = wish;
  const planted = categories.find((candidate) => candidate.category.slug === category);
  const location = tables.locations.find(({ slug }) => slug === place);
  if (planted === undefined || location === undefined) {
    throw new Error(`There is no category ${category} or place ${place}`);
  }
  const ad = factory.create({ planted, place: location, seller, photoCount });
  // The invented roles are dropped so that the ways to reach the seller are those of the wish and
  // not left to chance.
  const contactInfo = { ...ad.contactInfo, roles: ways ?? ["show_phone_number", "allow_chat_communication"] };
  // The order of the spreads matters. Delivery is cleared first and the change comes last, so an
  // ad has delivery only if its change brings it. Without a change, nothing more is spread.
  tables.ads.put({ ...ad, contactInfo, deliveryInformation: null, ...change?.(ad) } satisfies Ad);
}

/**
 * Stores a private account and returns it as a seller without agency or agent. The address is made
 * from the name, where only the first space becomes a dot, so names should have two words. The
 * given changes win over these defaults.
 */
function welcome({ tables, random }: Scene, name: string, changes: Partial<User>): Seller {
  const user = createAccount({
    externalID: random.uuid(),
    name,
    email: `${name.toLowerCase().replace(" ", ".")}@example.com`,
    createdAt: "2021-03-14T10:00:00.000Z",
    ...changes,
  });
  tables.users.create(user);
  return { user, agencyExternalID: null, agentExternalID: null };
}

/**
 * Puts an agency on top of a seller whose account is already stored, with that user as its owner
 * and single agent. The returned seller carries both IDs, so ads offered with it belong to the
 * agency.
 */
function foundAgency(
  { tables }: Scene,
  { user }: Seller,
  id: number,
  changes: Partial<Agency> & Pick<Agency, "name">,
): Seller {
  // Agency 601 gets agent 60100, so different agencies cannot share an agent ID.
  const [agencyExternalID, agentExternalID] = [String(id), String(id * 100)];
  tables.agencies.put({
    id,
    externalID: agencyExternalID,
    description: { en: "", ar: "" },
    logoID: null,
    active: true,
    roles: [],
    shortNumber: null,
    createdAt: user.createdAt,
    isVerified: false,
    type: "unknown",
    product: "premium",
    categoryExternalID: "",
    credits: null,
    ...changes,
  });
  // The account's phone number also serves as the WhatsApp number, which an ad reached by WhatsApp
  // alone depends on.
  tables.agents.put({
    externalID: agentExternalID,
    userExternalID: user.externalID,
    agencyExternalID,
    name: { en: user.name, ar: user.name },
    roles: ["Owner"],
    phoneNumber: user.phoneNumber,
    whatsappNumber: user.phoneNumber,
    email: user.email,
    assignedCredits: 0,
  });
  return { user, agencyExternalID, agentExternalID };
}

/**
 * Returns a change for offer. It fixes a price as well, and its delivery information replaces the
 * null that offer sets.
 */
const delivered = (deliveryType: "SELF_DELIVERY" | "SERVICE_DELIVERY") => (ad: Ad) => ({
  extraFields: { ...ad.extraFields, price: 240, price_type: "price" },
  deliveryInformation: { weight: 4, pickupAddressID: null, deliveryType },
});

/**
 * Returns the extra fields alone, not a partial ad, so callers have to put the result under
 * extraFields.
 */
const usedCar = (downPayment: number) => (ad: Ad) => ({
  ...ad.extraFields,
  price: 24_500,
  price_type: "arranged",
  payment_option: "3",
  down_payment: downPayment,
  new_used: "2",
  mileage: 64_000,
  doors: 5,
  seats: 5,
  features: Array.from({ length: 11 }, (_, index) => String(index + 1)),
});

/** A private seller with three pages of ads, among them a car with all that an ad can have. */
function collect(scene: Scene): void {
  const seller = welcome(scene, "Nabil Boustany", {
    phoneNumber: "+9613200301",
    isVerified: true,
    commercialNumber: "1048221",
    description: "Cars, cameras and old books. Everything can be seen in Beirut or Jounieh.",
  });
  // Document IDs are the ad's ID with the position appended: ad 57 gets 570 to 575, one for each
  // tag.
  const withEverything = (ad: Ad): Partial<Ad> => ({
    description: FORMATTED_DESCRIPTION,
    extraFields: usedCar(5000)(ad),
    videos: ["https://www.youtube.com/watch?v=aqz-KE-bpKQ"],
    panoramas: [`${scene.origin}/tours/${ad.id}`],
    documents: DOCUMENT_TAGS.map((tag, index) => ({ externalID: `${ad.id}${index}`, tag })),
  });
  // The seller is added in the loop below, so each wish here and each ordinary one goes to the
  // same account.
  const special: Omit<Offer, "seller">[] = [
    { category: "cars-for-sale", photoCount: 20, change: withEverything },
    {
      category: "cars-for-sale",
      photoCount: 7,
      change: (ad) => ({
        extraFields: usedCar(0)(ad),
        documents: [{ externalID: String(ad.id), tag: "document", isLost: true }],
      }),
    },
    {
      category: "cars-for-sale",
      // Starts from the used car and overrides three fields. The rest, such as the down payment of
      // 5000, stays.
      change: (ad) => ({ extraFields: { ...usedCar(5000)(ad), price: 29_900, new_used: "1", mileage: 1 } }),
    },
    { category: "cameras", photoCount: 1, change: delivered("SELF_DELIVERY") },
    {
      category: "cameras",
      ways: ["show_buy_with_delivery_on_search_page"],
      change: delivered("SERVICE_DELIVERY"),
    },
    { category: "books", photoCount: 0, change: () => ({ geography: null }) },
  ];
  // Fills up to 30 whatever the number of special ads: with six of them, 24 follow, half of them
  // books, and every third is in jounieh.
  const ordinary = Array.from({ length: COLLECTED_ADS - special.length }, (_, index) => ({
    category: index % 2 === 0 ? "books" : "antiques-collections",
    place: index % 3 === 0 ? "jounieh" : "hamra",
  }));
  for (const wish of [...special, ...ordinary]) {
    offer(scene, { ...wish, seller });
  }
}

/**
 * The number is hidden in two places that have to agree: the profile's setting and the ad's roles,
 * which allow chat alone although the account has a number.
 */
function hideNumber(scene: Scene): void {
  const seller = welcome(scene, "Salma Jaber", { phoneNumber: "+9613200302" });
  const profile = emptyProfile(seller.user.externalID);
  scene.tables.profiles.put({ ...profile, settings: { ...USUAL_SETTINGS, showPhoneNumberInAds: false } });
  offer(scene, { category: "bicycles", seller, ways: ["allow_chat_communication"] });
}

/** Agencies that are reached by a short number or by WhatsApp alone, and one that has closed. */
function offerThroughAgencies(scene: Scene): void {
  const { agencyOwner } = scene.known;
  // If the owner has no agent record, both IDs fall back to null and the ad is offered as a
  // private one.
  const owner = scene.tables.agents.find(({ userExternalID }) => userExternalID === agencyOwner.externalID);
  offer(scene, {
    category: "apartments-villas-for-sale",
    seller: {
      user: agencyOwner,
      agencyExternalID: owner?.agencyExternalID ?? null,
      agentExternalID: owner?.externalID ?? null,
    },
    ways: ["show_phone_number", "allow_chat_communication", "show_short_number"],
  });
  const importer = foundAgency(scene, welcome(scene, "Imad Kassab", { phoneNumber: "+9613200303" }), 601, {
    name: { en: "Portside Imports", ar: "مستوردات المرفأ" },
    roles: ["managed_by_external_source"],
  });
  offer(scene, { category: "cars-for-sale", seller: importer, ways: ["show_whatsapp_phone_number"] });
  const retired = foundAgency(scene, welcome(scene, "Fouad Sayegh", { phoneNumber: "+9613200304" }), 602, {
    name: { en: "Old Mill Motors", ar: "سيارات الطاحونة" },
    active: false,
  });
  // No ways are given, so this ad has the usual phone and chat roles and differs by its inactive
  // agency.
  offer(scene, { category: "cars-for-sale", seller: retired });
}

/** Ads and sellers of the kinds that chance does not make, so that every part of an ad's page can be seen. */
export function offerRarities(scene: Scene): void {
  collect(scene);
  hideNumber(scene);
  offerThroughAgencies(scene);
}

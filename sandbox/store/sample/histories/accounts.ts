/*
 * Fills what belongs to the known people's accounts, reading ads that already stand in the tables.
 * Active ads are split into those of other sellers, which feed favourites, orders and
 * notifications, and the known seller's own, which are offered for delivery. Profiles are written
 * next, then address books, then orders, because orders look up the buyers' addresses. `DAY`
 * counts seconds here, so dates built from the millisecond `now` multiply it by 1000.
 */
import { DAY } from "../../../time.ts";
import { isPriceDeliverable } from "../../deliveryLimits.ts";
import type { Ad } from "../../types.ts";
import { emptyProfile } from "../profiles.ts";
import { fillAddressBook, orderDeliveries } from "./deliveries.ts";
import type { Scene } from "./index.ts";

const HOUR = 3600;

function notify({ tables, known, now, origin }: Scene, ads: readonly Ad[]): void {
  const seconds = Math.floor(now / 1000);
  const texts = [
    { en: "has a new price", ar: "سعر جديد:" },
    { en: "was added near you", ar: "أضيف بالقرب منك" },
    { en: "may interest you", ar: "قد يهمك" },
  ];
  // The list runs from newest to oldest in steps of seven hours: index 0 is 7 hours old, index 22
  // is 161. Indexes 0 to 2 are unseen, 3 and 4 are viewed but unread, and the rest are read. Even
  // the youngest read one, 42 hours old, was read two hours after it came, so no time lies in the
  // future.
  ads.forEach((ad, index) => {
    const text = texts[index % texts.length];
    const createdAt = seconds - (index + 1) * 7 * HOUR;
    tables.notifications.put({
      id: 6000 + index,
      userExternalID: known.seller.externalID,
      text: { en: `${ad.title.en} ${text?.en}`, ar: `${text?.ar} ${ad.title.ar}` },
      image: ad.photos[0] ? { id: ad.photos[0].id } : null,
      url: `${origin}/ad/${ad.slug}-ID${ad.externalID}.html`,
      createdAt,
      viewedAt: index < 3 ? null : createdAt + HOUR,
      readAt: index < 5 ? null : createdAt + 2 * HOUR,
    });
  });
}

/** Favourites, addresses, deliveries, notifications and money of the known people. */
export function fillAccounts(scene: Scene): void {
  const { tables, known, now, random } = scene;
  const seconds = Math.floor(now / 1000);
  const live = tables.ads.filter(
    ({ state, userExternalID }) => state === "active" && userExternalID !== known.seller.externalID,
  );
  const own = tables.ads.filter(
    ({ state, userExternalID, extraFields }) =>
      state === "active" &&
      userExternalID === known.seller.externalID &&
      isPriceDeliverable(extraFields.price),
  );
  // An order is only placed on an ad with delivery information, and `orderDeliveries` uses the
  // first two of these ads. Details that an ad already has are kept.
  for (const ad of own.slice(0, 3)) {
    ad.deliveryInformation ??= {
      weight: 2,
      height: null,
      width: null,
      length: null,
      pickupAddressID: null,
      deliveryType: "SERVICE_DELIVERY",
    };
  }

  // The approval covers 365 days: 100 have passed and 265 remain.
  tables.profiles.put({
    ...emptyProfile(known.seller.externalID),
    favorites: random.some(live, 9).map(({ externalID }) => externalID),
    wallet: [
      { value: 50, expiresAt: seconds + 41 * DAY },
      { value: 12.5, expiresAt: seconds + 9 * DAY },
    ],
    hadWelcomeGift: true,
    verification: {
      status: "approved",
      submittedAt: new Date(now - 100 * DAY * 1000).toISOString(),
      expiresAt: new Date(now + 265 * DAY * 1000).toISOString(),
      rejectionReason: null,
    },
    billing: {
      customerType: "residential",
      email: known.seller.email ?? "",
      customerName: known.seller.name,
      businessName: "",
      phoneNumber: known.seller.phoneNumber ?? "",
      addressLineOne: "Abdel Wahab El Inglizi Street 12",
      addressLineTwo: "",
      city: "Achrafieh",
      state: "Beirut",
      vatNumber: "",
      commercialNumber: "",
    },
  });
  tables.profiles.put({
    ...emptyProfile(known.buyer.externalID),
    verification: {
      status: "rejected",
      submittedAt: new Date(now - 3 * DAY * 1000).toISOString(),
      expiresAt: null,
      rejectionReason: { en: "The photo of the document is blurred.", ar: "صورة المستند غير واضحة." },
    },
  });
  const inDays = (days: number) => new Date(now + days * DAY * 1000).toISOString();
  // Expiry again falls 365 days after submission: sent 375 days ago means expired for 10 days,
  // sent 351 days ago leaves 14.
  for (const [user, verification] of [
    [known.awaitingVerification, { status: "pending", submittedAt: inDays(-1) }],
    [known.deniedVerification, { status: "rejected", submittedAt: inDays(-5) }],
    [known.expiredVerification, { status: "approved", submittedAt: inDays(-375), expiresAt: inDays(-10) }],
    [known.expiringVerification, { status: "approved", submittedAt: inDays(-351), expiresAt: inDays(14) }],
  ] as const) {
    tables.profiles.put({ ...emptyProfile(user.externalID), verification });
  }

  // Comes before the orders: `placeOrder` fills the book of a buyer who has no address, so running
  // this afterwards would give the seller and the buyer each address twice.
  for (const user of [known.seller, known.buyer, known.emailOnly, known.google]) {
    fillAddressBook(scene, user);
  }
  // `orderDeliveries` uses up to 21 different ads of strangers. The four random ones may be among
  // the last forty too, and it drops such repeats itself.
  const deliverable = live.filter(({ deliveryInformation }) => deliveryInformation !== null);
  orderDeliveries(scene, [...random.some(deliverable, 4), ...deliverable.slice(-40)], own);
  notify(scene, random.some(live, 23));
}

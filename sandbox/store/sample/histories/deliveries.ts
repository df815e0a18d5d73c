/*
 * Creates address books and delivery orders for the sample people. `orderDeliveries` walks through
 * two lists of statuses and places two orders for each: one on the known seller's own ad and one
 * by her on a stranger's ad. `placeOrder` does the writing and first makes sure that the buyer has
 * addresses. Identifiers come from the current size of each table, so they stay unique only while
 * no record is removed.
 */
import { DAY } from "../../../time.ts";
import type { DeliveryOrder } from "../../records.ts";
import type { Ad, Text } from "../../types.ts";
import type { User } from "../../user.ts";
import type { Scene } from "./index.ts";

type Status = DeliveryOrder["status"];

/**
 * The position sets the age as well as the ad and the buyer: the first status belongs to the
 * newest order, the last to the oldest.
 */
const BY_SERVICE: readonly Status[] = [
  "new",
  "out_for_delivery",
  "payment_delivered",
  "canceled_by_seller",
  "accepted",
  "verified",
  "await_pickup",
  "delivered",
  "payment_en_route",
  "return_en_route",
  "returned",
  "not_verified",
  "closed_by_admin",
  "expired",
  "canceled_by_buyer",
  "rejected",
];
const BY_SELLER: readonly Status[] = ["accepted", "new", "out_for_delivery", "delivered", "rejected"];

export function fillAddressBook({ tables }: Scene, user: User): void {
  const add = (name: Text, place: string, isDefault: boolean, street: Text) => {
    const location = tables.locations.find(({ slug }) => slug === place);
    tables.addresses.put({
      id: 3000 + tables.addresses.size,
      userExternalID: user.externalID,
      name,
      isDefault,
      locationExternalID: location?.externalID ?? "0-1",
      addressLineOne: street,
      addressLineTwo: { en: "3rd floor, left", ar: "الطابق الثالث، إلى اليسار" },
      notes: isDefault ? { en: "Please ring twice", ar: "يرجى رنّ الجرس مرتين" } : "",
    });
  };
  add({ en: "Home", ar: "المنزل" }, "achrafieh", true, {
    en: "Abdel Wahab El Inglizi Street 12",
    ar: "شارع عبد الوهاب الإنجليزي 12",
  });
  add({ en: "Office", ar: "المكتب" }, "sin-el-fil", false, {
    en: "Saloumeh roundabout, Horizon Tower",
    ar: "مستديرة الصالومي، برج هورايزن",
  });
  add({ en: "Mountain house", ar: "بيت الجبل" }, "labweh", false, {
    en: "Main road, behind the spring",
    ar: "الطريق العام، خلف النبع",
  });
}

/**
 * Does nothing if the ad, its delivery information or the buyer is missing, so callers may index
 * past the end of a short list and simply get fewer orders.
 */
function placeOrder(
  scene: Scene,
  ad: Ad | undefined,
  buyer: User | undefined,
  status: Status,
  days: number,
): void {
  const { tables, now } = scene;
  if (!ad?.deliveryInformation || !buyer) {
    return;
  }
  // A function and not a value, because it is asked again for the order after the address book may
  // have been filled.
  const findAddress = () =>
    tables.addresses.find(({ userExternalID }) => userExternalID === buyer.externalID);
  if (!findAddress()) {
    fillAddressBook(scene, buyer);
  }
  const seconds = Math.floor(now / 1000);
  // Fractions of a day become whole seconds, and the last update lies halfway between creation and
  // now: an order from 2.73 days ago is 235872 seconds old and was updated 117936 seconds ago.
  const age = Math.round(days * DAY);
  tables.deliveryOrders.put({
    id: 5000 + tables.deliveryOrders.size,
    adExternalID: ad.externalID,
    buyerExternalID: buyer.externalID,
    status,
    deliveryType: ad.deliveryInformation.deliveryType,
    addressID: findAddress()?.id ?? 0,
    buyerName: buyer.name,
    phoneNumber: buyer.phoneNumber ?? "",
    alternativePhone: null,
    notes: "",
    createdAt: seconds - age,
    updatedAt: seconds - Math.round(age / 2),
  });
}

/**
 * Changes the ad itself and hands it back, so it must run before `placeOrder` copies the delivery
 * type into the order. An ad without delivery information passes through unchanged and is skipped
 * there.
 */
function deliveredBySeller(ad: Ad | undefined): Ad | undefined {
  if (ad?.deliveryInformation) {
    ad.deliveryInformation.deliveryType = "SELF_DELIVERY";
  }
  return ad;
}

/** The known seller sees every status from both sides: on two ads of her own, and on what she ordered from others. */
export function orderDeliveries(scene: Scene, offered: readonly Ad[], own: readonly Ad[]): void {
  const { tables, known } = scene;
  const knownPeople = new Set(Object.values(known).map(({ externalID }) => externalID));
  const strangers = tables.users.filter(
    ({ externalID, phoneNumber }) => !knownPeople.has(externalID) && phoneNumber !== null,
  );
  // The known buyer comes first and therefore has the first order of both lists, "new" and
  // "accepted".
  const buyers = [known.buyer, ...strangers];
  // The set removes ads offered twice, which works because the repeats are the same objects. Ads
  // of known people go too, so the seller never orders from herself or another known person.
  const ofStrangers = [...new Set(offered)].filter(({ userExternalID }) => !knownPeople.has(userExternalID));
  BY_SERVICE.forEach((status, index) => {
    // The uneven steps keep the two series from sharing times: at index 2 the ages are 2.73 and
    // 3.61 days.
    placeOrder(scene, own[0], buyers[index], status, 0.13 + 1.3 * index);
    placeOrder(scene, ofStrangers[index], known.seller, status, 0.21 + 1.7 * index);
  });
  BY_SELLER.forEach((status, index) => {
    // Starts after the sixteen ads used above. Without the offset, an ad ordered through the
    // service would be switched to self-delivery while its earlier order kept the old type.
    const ad = deliveredBySeller(ofStrangers[BY_SERVICE.length + index]);
    placeOrder(scene, deliveredBySeller(own[1]), buyers[index], status, 0.9 + 1.1 * index);
    placeOrder(scene, ad, known.seller, status, 0.6 + 2.3 * index);
  });
}

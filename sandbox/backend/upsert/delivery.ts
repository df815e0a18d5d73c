/*
 * Checks the delivery part of an ad's form and turns it into the stored shape, or null when none
 * was sent. The price is judged first, then the pickup address against the given people, then the
 * weight.
 */
import type { AdDeliveryInformation } from "src/domain";
import { DELIVERY_LIMITS, isPriceDeliverable } from "../../store/deliveryLimits.ts";
import type { User } from "../../store/index.ts";
import type { Body } from "../body.ts";
import type { Desk } from "../desk.ts";
import { refuse } from "./validate.ts";

/** The parcel of an ad; the service fetches it at an address of one of the given people. */
export function checkDelivery(
  { store }: Desk,
  body: Body,
  price: unknown,
  people: readonly User[],
): AdDeliveryInformation | null {
  const given = body.delivery_information as Record<string, number | string | null> | null | undefined;
  if (!given) {
    return null;
  }
  if (!isPriceDeliverable(price)) {
    refuse("price", "Nothing is delivered at this price");
  }
  // Empty and missing entries become null, so that they are not read as 0, which Number("") would
  // give.
  const number = (name: string) => (given[name] === "" || given[name] == null ? null : Number(given[name]));
  const deliveryType = given.delivery_type === "SELF_DELIVERY" ? "SELF_DELIVERY" : "SERVICE_DELIVERY";
  const pickupAddressID = number("pickup_address_id");
  const address = pickupAddressID === null ? undefined : store.addresses.get(pickupAddressID);
  // An unknown address has no owner to compare, so it matches nobody.
  const isOwnAddress = people.some(({ externalID }) => externalID === address?.userExternalID);
  if (deliveryType === "SERVICE_DELIVERY" && !isOwnAddress) {
    refuse("pickup_address_id", "This address is not in your address book");
  }
  const weight = number("weight") ?? DELIVERY_LIMITS.minWeight;
  // Written as a negation so that NaN is refused too: "abc" becomes NaN, for which both
  // comparisons are false. Both limits are themselves allowed.
  if (!(weight >= DELIVERY_LIMITS.minWeight && weight <= DELIVERY_LIMITS.maxWeight)) {
    refuse("weight", "The weight is out of range");
  }
  return {
    weight,
    height: number("height"),
    width: number("width"),
    length: number("length"),
    pickupAddressID: isOwnAddress ? pickupAddressID : null,
    deliveryType,
  };
}

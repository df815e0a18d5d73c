import type { AddressRole, DeliveryOrderStatus, DeliveryServiceType } from "../constants";
import type { ImageData } from "./images";
import type { TwoLanguages } from "./texts";

/** A level of an address's location, with its name in every language. */
export interface AddressLocation {
  externalID: string;
  name?: Partial<Record<string, string>> | null;
}

/** An entry of a person's address book. */
export interface AddressInformation {
  id: number;
  name: string;
  isDefault: boolean;
  roles: AddressRole[];
  /** From the country down. */
  locationPath?: AddressLocation[] | null;
  addressLineOne: string;
  addressLineTwo: string;
  notes: string;
}

interface DeliveredAd {
  externalID: string;
  coverPhoto?: ImageData | null;
  extraFields: { price?: number | null };
}

interface DeliveryOrderProperties {
  id: number;
  status: DeliveryOrderStatus;
  deliveryType: DeliveryServiceType;
  cancellable: boolean;
  /** Seconds. */
  createdAt: number;
  updatedAt?: number;
  /** Buyers need not be told who they are, nor where they live. */
  buyer?: { name?: string | null; phoneNumber?: string | null } | null;
  deliveryAddress?: Partial<AddressInformation> | null;
}
export interface DeliveryOrderDocument extends DeliveryOrderProperties {
  ad: DeliveredAd & TwoLanguages<"title">;
}
export interface DeliveryOrder extends DeliveryOrderProperties {
  ad: DeliveredAd & { title: string };
}

interface SellingDeliveryListingProperties extends DeliveredAd {
  id: number;
  /** Seconds. */
  createdAt: number;
  deliveryOffersCount: number;
  deliveryType: DeliveryServiceType;
}
/** One of a seller's ads that buyers have ordered. */
export interface SellingDeliveryListingDocument
  extends SellingDeliveryListingProperties,
    TwoLanguages<"title"> {}
export interface SellingDeliveryListing extends SellingDeliveryListingProperties {
  title: string;
}

/** What a buyer asks for. */
export interface DeliveryRequest {
  adExternalID: string;
  addressID: number;
  name: string;
  phone: string;
  altPhone?: string;
  notes?: string;
  deliveryType: DeliveryServiceType;
}
export interface DeliveryRequestDTO {
  delivery_address: number;
  name: string;
  phone_number: string;
  alternative_phone?: string;
  notes?: string;
  delivery_type: DeliveryServiceType;
}

/** What may be sent: kilograms, centimetres and the price's currency. */
export type DeliveryConstraints = Partial<
  Record<`${"min" | "max"}${"Weight" | "Length" | "Height" | "Width" | "Price"}`, number>
>;

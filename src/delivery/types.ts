import type { Resource } from "src/core";
import type {
  Ad,
  AddressInformation,
  DeliveryConstraints,
  DeliveryOrder,
  DeliveryOrderActor,
  DeliveryOrderState,
  DeliveryOrderStatus,
  DeliveryRequestDTO,
  DeliveryServiceType,
  ImageData,
  SellingDeliveryListing,
} from "src/domain";
import type { MainRoutes } from "src/navigation/constants";

/** An address as the backend takes it. */
export interface AddressPayload {
  name: string;
  address_line_one: string;
  address_line_two: string;
  /** The external identifier of the city. */
  location: string;
  notes: string;
}

/** Who takes the parcel. */
export interface PersonalDetails {
  name: string;
  phone: string;
  altPhone: string | null;
  notes: string | null;
}

/** What the card of any list of orders shows. */
export interface DeliveryOrderInfo {
  id: number;
  state: DeliveryOrderState;
  /** Seconds. */
  date: number;
  image?: ImageData | null;
  title: string;
  price?: number | null;
  adExternalID: string;
  deliveryType: DeliveryServiceType;
  /** On a seller's row, which stands for an ad. */
  deliveryOffersCount?: number;
}

/** A buyer's row stands for one order. */
export interface BuyerOrderInfo extends DeliveryOrderInfo {
  status: DeliveryOrderStatus;
}

export interface OrderChange {
  orderID: number;
  actionStatus: DeliveryOrderStatus;
  /** The list that shows the order. */
  state: DeliveryOrderState;
  actor: DeliveryOrderActor;
  /** Given by the seller, whose list is that of one ad. */
  adExternalID?: string;
}

interface OfUser {
  userExternalID: string;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.ACTIVE_BUYER_DELIVERY_ORDERS]: {
      data: readonly DeliveryOrder[];
      params: OfUser & { adExternalID?: string };
      creation: { requestDetails: DeliveryRequestDTO; adExternalID: string; shownPrice: number };
    };
    [Resource.ARCHIVED_BUYER_DELIVERY_ORDERS]: { data: readonly DeliveryOrder[]; params: OfUser };
    [Resource.ACTIVE_SELLING_DELIVERY_ORDERS]: { data: readonly SellingDeliveryListing[]; params: OfUser };
    [Resource.ARCHIVED_SELLING_DELIVERY_ORDERS]: { data: readonly SellingDeliveryListing[]; params: OfUser };
    [Resource.SELLING_DELIVERY_ORDER_DETAILS]: {
      data: readonly DeliveryOrder[];
      params: { adExternalID: string; status: DeliveryOrderState };
    };
    [Resource.OFFER_ACTION]: { data: null };
    [Resource.DELIVERY_CONSTRAINTS]: {
      data: DeliveryConstraints;
      params: { userExternalID: string | undefined };
    };
    [Resource.ADDRESS_INFORMATION]: {
      data: readonly AddressInformation[];
      params: { externalID: string };
      creation: OfUser & { address: AddressPayload };
      /** The address that was added last. */
      state: { addedID?: number };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.ADD_ADDRESS_INFORMATION]: { addressData?: AddressInformation };
    [MainRoutes.BUY_WITH_DELIVERY]: { ad: Ad };
    [MainRoutes.CONFIRM_DELIVERY]: { ad: Ad; addressID: number; personalDetails: PersonalDetails };
    [MainRoutes.SELLING_DELIVERY_ORDER_DETAILS]: {
      adTitle: string;
      adExternalID: string;
      adStatus: DeliveryOrderState;
    };
  }
}

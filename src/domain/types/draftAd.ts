import type {
  AdProduct,
  AdPurpose,
  AdState,
  AdType,
  AdVirtualState,
  DeliveryServiceType,
} from "../constants";
import type { AdContactInfo, ExtraFields, ExtraFieldValue, ProductInfo } from "./ads";
import type { Category } from "./categories";
import type { ImageDTO, ImageUploadData } from "./images";
import type { Coordinates, Location } from "./locations";

/** Photos by external identifier, and under "externalIDs" their order. */
export interface DraftPhotos {
  externalIDs?: string[];
  [externalID: string]: ImageUploadData | string[] | undefined;
}

/** The delivery section of the ad form; numbers are texts while a person types them. */
export interface DraftDeliveryInformation {
  weight?: string | number | null;
  height?: string | number | null;
  width?: string | number | null;
  length?: string | number | null;
  pickupAddressID?: number | null;
  deliveryType?: DeliveryServiceType | null;
}

/** The ad that is being posted or edited. */
export interface DraftAd {
  id?: number | null;
  externalID?: string;
  title?: string;
  description?: string;
  category?: Category | null;
  location?: Location;
  geography?: Coordinates | null;
  area?: number;
  extraFields?: ExtraFields | null;
  photos?: DraftPhotos;
  contactInfo?: Partial<AdContactInfo>;
  /** Null when the seller wants no delivery, absent until the seller was asked. */
  deliveryInformation?: DraftDeliveryInformation | null;
  /** What was entered for the delivery while the ad's price or place rules it out: a slip may be corrected. */
  keptDelivery?: DraftDeliveryInformation;
  purpose?: AdPurpose;
  type?: AdType;
  slug?: string;
  expiresAt?: number;
  userExternalID?: string;
  state?: AdState;
  virtualState?: AdVirtualState;
  product?: AdProduct | null;
  productInfo?: ProductInfo | null;
  /** The bought package that publishing the ad used up. */
  orderID?: string | number | null;
  isUploaded?: boolean;
  /** How many photos were still on their way when the draft was put away. Their files are gone. */
  lostPhotos?: number;
  /** While an ad is edited: the ad as it was loaded, and when. */
  original?: { readonly ad: DraftAd; readonly loadedAt: number };
  /** The ad as the marketplace may hold it since it was sent: the answer may have got lost. */
  sent?: DraftAd;
}

/** When the ad form hides an extra field, and what is sent when it holds nothing. */
export interface RenderingCondition {
  relatedFieldName: string;
  defaultFieldValue: ExtraFieldValue;
  hideForValues: ExtraFieldValue[];
}
export type RenderingConditions = Record<string, RenderingCondition>;

export interface DeliveryInformationDTO {
  weight: string | number;
  height?: string | number | null;
  width?: string | number | null;
  length?: string | number | null;
  pickup_address_id?: number | null;
  delivery_type: DeliveryServiceType;
}

/** The body that publishes an ad. */
export interface DraftAdDTO {
  id: number;
  external_id: string | null;
  title?: string;
  description?: string;
  location_id: string;
  photos: ImageDTO[];
  extra_fields: ExtraFields;
  category_id: string;
  area: number;
  purpose: AdPurpose;
  user_external_id?: string;
  type: AdType;
  state: typeof AdState.PENDING;
  source: "korda";
  slug?: string;
  contact_info?: Partial<AdContactInfo>;
  delivery_information: DeliveryInformationDTO | null;
}

/** The answer to publishing an ad. */
export interface UpsertAdReply {
  id: number;
  external_id: string | number;
  state: AdState;
  product: AdProduct | null;
  product_purchase_id: string | number | null;
}

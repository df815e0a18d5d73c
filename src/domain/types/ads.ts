import type { ListViewTypes } from "src/core";
import type {
  AdBadgeType,
  AdContactInfoRole,
  AdFormat,
  AdProduct,
  AdPurpose,
  AdState,
  AdType,
  AdVirtualState,
  DeliveryServiceType,
  DocumentTag,
} from "../constants";
import type { AgencyDocument, FeaturedBusiness } from "./business";
import type { AdCategory, AdCategoryDocument } from "./categories";
import type { ImageData } from "./images";
import type { AdLocationDocument, Coordinates, Location } from "./locations";
import type { TwoLanguages } from "./texts";

export type ExtraFieldValue = string | number | boolean | null | (string | number)[];

/** Category-field values of an ad, by attribute. */
export type ExtraFields = Record<string, ExtraFieldValue | undefined>;

/** When a bought product was applied and when it ends, in seconds. */
export interface ActiveProduct {
  appliedAt: number;
  expiresAt: number;
}

export interface ActiveProducts {
  elite_ad?: ActiveProduct;
  featured_ad?: ActiveProduct;
  auto_refresh_ad?: ActiveProduct;
}

export interface AdContactInfo {
  name: string;
  mobile: string;
  roles: readonly AdContactInfoRole[];
}

export interface AdDeliveryInformation {
  weight: number;
  height?: number | null;
  width?: number | null;
  length?: number | null;
  pickupAddressID: number | null;
  deliveryType: DeliveryServiceType;
}

export interface ProductInfo {
  name: string;
  expiresAt: number;
}
interface ProductInfoDocument extends Omit<ProductInfo, "name">, TwoLanguages<"name"> {}

/** An agency's agent who looks after an ad. */
export interface AdAgent {
  externalID: string;
  userExternalID: string;
  name: string;
}
export interface AdAgentDocument {
  external_id: string;
  user_external_id: string;
  name: string;
}

export interface AdTag {
  name: string;
  order?: number | null;
}
interface AdTagDocument extends Pick<AdTag, "order">, TwoLanguages<"name"> {}

/** The value of an extra field as text; a multiple choice has a list. */
export interface FormattedExtraField<Value extends string | string[] = string | string[]> {
  attribute: string;
  name: string;
  formattedValue: Value;
}
export interface FormattedExtraFieldDocument
  extends Pick<FormattedExtraField, "attribute">,
    TwoLanguages<"name">,
    TwoLanguages<"formattedValue", string | string[]> {}

/** What documents and records of both formats share unchanged. Times are seconds. */
interface AdProperties {
  id: number;
  externalID: string;
  slug: string;
  purpose: AdPurpose;
  state: AdState;
  virtualState?: AdVirtualState;
  product: AdProduct | null;
  activeProducts?: ActiveProducts;
  price: number;
  formattedExtraFields: FormattedExtraFieldDocument[];
  photoCount: number;
  videoCount: number;
  panoramaCount: number;
  documentCount: number;
  documentsTags: DocumentTag[];
  userExternalID: string;
  contactInfo: AdContactInfo;
  createdAt: number;
  updatedAt: number;
  timestamp: number;
  productRefreshedAt?: number | null;
  expiresAt: number;
  geography: Coordinates | null;
  geo_point: [lng: number, lat: number] | [];
  sourceID?: string;
  favoriteCount?: number;
}

interface AdDocumentProperties extends AdProperties, TwoLanguages<"title"> {
  category: AdCategoryDocument[];
  location: AdLocationDocument[];
  extraFields?: ExtraFields | null;
  productInfo?: ProductInfoDocument | null;
  agency?: AgencyDocument | null;
  agents?: AdAgentDocument[] | null;
  adTags?: AdTagDocument[] | null;
  photos?: ImageData[] | null;
}

/** A hit of the search cluster's ads index. */
export interface LiteAdDocument extends AdDocumentProperties {
  format: typeof AdFormat.LITE;
  coverPhoto?: ImageData | null;
  isDeliverable?: boolean;
  /** Orders the home feed. */
  productScore?: number;
}

interface FullAdProperties {
  format: typeof AdFormat.FULL;
  type: AdType;
  videos: { url: string }[];
  panoramas: { url: string }[];
  documents: AdFile[];
  deliveryInformation?: AdDeliveryInformation | null;
}

/** An ad as the backend sends it. */
export interface FullAdDocument
  extends AdDocumentProperties,
    FullAdProperties,
    TwoLanguages<"description">,
    TwoLanguages<"stateMessage", string | null> {}

export type AdDocument = LiteAdDocument | FullAdDocument;

/** A file attached to an ad. */
export interface AdFile {
  externalID: string;
  fileSource: string;
  tag: DocumentTag;
}

interface AdRecordProperties extends AdProperties {
  title: string;
  category: AdCategory[];
  location: Location[];
  extraFields: ExtraFields;
  isSellerVerified: boolean;
  productInfo: ProductInfo | null;
  agency: FeaturedBusiness | null;
  agents: AdAgent[];
  adTags: AdTag[];
  photos: ImageData[];
}

/** The ad of every list. */
export interface LiteAd extends AdRecordProperties {
  format: typeof AdFormat.LITE;
  coverPhoto: ImageData;
  isDeliverable?: boolean;
  productScore?: number;
  /** The search request, or slot, that found the ad. */
  requestIndex?: number;
  isNewForSavedSearch?: boolean;
  viewType?: ListViewTypes;
}

/** The ad of the ad page, of its owner's lists and of the business tool. */
export interface FullAd extends AdRecordProperties, FullAdProperties {
  description: string;
  stateMessage: string | null;
}

export type Ad = LiteAd | FullAd;

/** A mark on an ad's card or page; a custom one carries its tag's name. */
export interface AdBadge {
  type: AdBadgeType;
  order?: number | null;
  name?: string;
}

import type {
  ActiveProducts,
  AdContactInfo,
  AdDeliveryInformation,
  AdPurpose,
  AdState,
  AdType,
  CategoryFieldFilterType,
  CategoryFieldRole,
  CategoryFieldValueType,
  CategoryRole,
  DocumentTag,
  LocationRole,
} from "src/domain";
import type { User } from "./user.ts";

/** A text in both languages of the edition. */
export interface Text {
  en: string;
  ar: string;
}

/** What somebody typed, in whichever language; the sample data has it in both. */
export type Words = string | Text;

export interface Point {
  lat: number;
  lng: number;
}

export interface Category {
  id: number;
  externalID: string;
  parentID: number | null;
  level: number;
  slug: string;
  name: Text;
  nameShort: Text | null;
  displayPriority: number;
  roles: CategoryRole[];
  purpose: AdPurpose;
  locationDepthLimits: { min: number; max: number } | null;
  configurations: { featuredAdsGroupSize?: number; eliteAdsGroupSize?: number };
}

export interface FieldChoice {
  id: number;
  value: string;
  label: Text;
  /** Null for a choice that is no longer offered. */
  displayPriority: number | null;
  slug?: string;
}

export interface FieldChoiceGroup {
  label: Text;
  displayPriority: number;
  choices: FieldChoice[];
}

export interface CategoryField {
  id: number;
  attribute: string;
  name: Text;
  categoryID: number | null;
  filterType: CategoryFieldFilterType;
  valueType: CategoryFieldValueType;
  roles: CategoryFieldRole[];
  isMandatory: boolean;
  displayPriority: number;
  groupIndex: number;
  minValue: number | null;
  maxValue: number | null;
  minLength: number | null;
  maxLength: number | null;
  /** "all", or the id of a choice of the parent field. */
  choices: Record<string, FieldChoice[]>;
  choiceGroups: FieldChoiceGroup[];
  placeholder: Text | null;
  maxFieldFacetSize?: number;
}

export interface Location {
  id: number;
  externalID: string;
  parentID: number | null;
  level: number;
  slug: string;
  name: Text;
  geography: Point | null;
  roles: LocationRole[];
  disabledCategoryIDs?: number[];
}

export interface Photo {
  /** The number that thumbnails are asked by. */
  id: number;
  externalID: string;
}

export interface Ad {
  id: number;
  externalID: string;
  userExternalID: string;
  agencyExternalID: string | null;
  agentExternalID: string | null;
  categoryID: number;
  locationID: number;
  title: Text;
  description: Text;
  slug: string;
  purpose: AdPurpose;
  type: AdType;
  state: AdState;
  /** Edited after a rejection: it counts as rejected until moderation has seen it again. */
  awaitsSecondLook?: boolean;
  /** A sample ad that was live before the sandbox started: it is given views that nobody made. */
  hasSampleAudience?: boolean;
  stateMessage: Text | null;
  /** What a moderator wrote, as HTML. */
  longMessage: Text | null;
  extraFields: Record<string, string | number | string[] | null>;
  photos: Photo[];
  /** Addresses. */
  videos: string[];
  panoramas: string[];
  /** A lost one is still listed, but its file is gone. */
  documents: { externalID: string; tag: DocumentTag; isLost?: boolean }[];
  contactInfo: AdContactInfo;
  deliveryInformation: AdDeliveryInformation | null;
  activeProducts: ActiveProducts;
  /** Seconds since 1970. */
  createdAt: number;
  updatedAt: number;
  /** Rises when the ad is boosted: what "newest first" sorts by. */
  timestamp: number;
  productRefreshedAt: number | null;
  /** 0 for an ad that never expires. */
  expiresAt: number;
  /** What the seller said when marking it as sold. */
  sale?: { buyerUserExternalID: string | null; soldType: "inside" | "outside"; soldInfo: string };
  geography: Point | null;
}

export type { User };

/*
 * Describes agencies, agents, credits, packages, leads and home banners, as types that vanish at
 * run time and check nothing in a live answer. Many come in pairs: the one whose name ends in
 * Document has texts in two languages or looser fields, and its partner has one text and mostly
 * settled values. Code between the two has to pick the language, rename fields and replace nulls.
 */
import type {
  AdState,
  AgentRoles,
  FeaturedBusinessRole,
  FeaturedBusinessType,
  LeadType,
  ProductStatus,
  ProductType,
  WidgetBannerAction,
} from "../constants";
import type { ImageData } from "./images";
import type { PackageOffer } from "./packages";
import type { Page, TwoLanguages } from "./texts";

/** A business that lists ads through its agents. */
export interface FeaturedBusiness {
  id: number;
  externalID: string;
  name: string;
  description: string;
  /** The id names its thumbnails. */
  logo?: { id?: number | null; url?: string } | null;
  active: boolean;
  roles?: FeaturedBusinessRole[];
  shortNumber?: string | null;
  commercialNumber?: string | null;
  /** The sign of the body that certified it. */
  syndicateLogo?: { url?: string } | null;
  /** A date text with an offset. */
  createdAt?: string | null;
  isVerified?: boolean;
  type?: FeaturedBusinessType;
}
/**
 * Takes out the two single texts and puts four in their place: name, name_l1, description and
 * description_l1. The other fields stay as in FeaturedBusiness.
 */
export interface AgencyDocument
  extends Omit<FeaturedBusiness, "name" | "description">,
    TwoLanguages<"name" | "description"> {}

/**
 * The identifiers are in snake case here but externalID and userExternalID in Agent and in the
 * owner of LiteAgency, so spreading a document into either does not fill them.
 */
interface AgentReferenceDocument extends TwoLanguages<"name"> {
  external_id: string;
  user_external_id: string;
}
export interface LiteAgencyDocument extends TwoLanguages<"name"> {
  externalID: string;
  roles?: FeaturedBusinessRole[];
  owner: AgentReferenceDocument & { state?: string };
}
export interface LiteAgency {
  externalID: string;
  name: string;
  owner: { externalID: string; userExternalID: string; name: string };
}

/**
 * A state may have no key at all, so a lookup can give undefined, and adding it to a number
 * without a fallback gives NaN.
 */
type AdsCountByState = Partial<Record<AdState, number>>;

interface AgentContact {
  phoneNumber?: string;
  whatsappNumber?: string;
  email?: string;
}
export interface AgentDocument extends AgentReferenceDocument, AgentContact {
  state?: string;
  /**
   * May be null or absent, while Agent requires an object for its counts, so a conversion needs an
   * empty one to fall back on.
   */
  adsStatus?: AdsCountByState | null;
  roles?: AgentRoles[] | null;
  totalCredits?: number | null;
  usedCredits?: number | null;
  agency: LiteAgencyDocument;
}
export interface Agent extends AgentContact {
  externalID: string;
  userExternalID: string;
  name: string;
  roles: AgentRoles[];
  adsCountByState: AdsCountByState;
  /**
   * AgentDocument has no such field, so it has to be worked out when an Agent is built.
   */
  totalAds: number;
  totalCredits: number;
  usedCredits: number;
  agency: LiteAgency;
}

/** A product bundle that is paid with credits. */
export interface AdProductCreditCost {
  externalID: string;
  credits: number;
  productBundle: ProductBundle;
}
export interface ProductBundle {
  products: { type: ProductType; durationDays: number }[];
}

interface AgencyCreditInfoDocument {
  totalCredits?: number | null;
  ownerConsumptions?: number | null;
  agentsConsumptions?: number | null;
  assignedToAgents?: number | null;
  /** Milliseconds. */
  expiresAt: number | null;
}
interface AgentCreditInfoDocument {
  total: number | null;
  consumed?: number | null;
  expiresAt: number | null;
}
/**
 * The union has no tag. The key "total" is required in the agent's form and unknown to the
 * agency's, so testing for that key tells them apart; expiresAt is in both and cannot.
 */
export type CreditInfoDocument = AgencyCreditInfoDocument | AgentCreditInfoDocument;

/** Credits of an agent, or of an agency, which also knows what its agents have. */
export interface CreditInfo {
  expiresAt: number | null;
  /**
   * Never null here, although either document may send null for its total.
   */
  total: number;
  used: number;
  /**
   * Absent for an agent, whose document has no figure for it; absent is therefore not the same as
   * 0.
   */
  usedByAgents?: number;
  assigned?: number;
}

export interface ProductConsumptionDocument extends TwoLanguages<"name"> {
  consumption: number;
  adsCount: number;
  products: ProductType[];
}
export interface ProductConsumption {
  name: string;
  credits: number;
  usages: number;
  products: ProductType[];
}

export interface CreditConsumptionLogEntryDocument extends TwoLanguages<"name"> {
  consumption: number;
  products: ProductType[];
  createdAt: number;
  ad: { externalID: string; photos: ImageData[]; price: number } & TwoLanguages<"title">;
  agent?: TwoLanguages<"name"> | null;
}
export interface CreditConsumptionLogEntry {
  productLabel: string;
  credits: number;
  products: ProductType[];
  usedAt: number;
  ad: { externalID: string; photos: ImageData[]; price: number; title: string };
  agent?: { name: string };
}
export type CreditConsumptionLogDocument = Page<CreditConsumptionLogEntryDocument>;
/**
 * The same envelope as the document's page, so only the results need converting while count and
 * next can be carried over.
 */
export type CreditConsumptionLogPage = Page<CreditConsumptionLogEntry>;

/** A bought package of which an agent may use a part. */
export interface AgentQuotaEntry {
  id: number;
  purchasedAt: string;
  orderID?: string | number;
  status: ProductStatus;
  startDate?: string | null;
  expiresAt?: string | null;
  totalLimit: number;
  totalConsumption: number;
  /**
   * The offer itself holds only external identifiers for the category and the place; the labels
   * are the readable texts beside them.
   */
  productPackageOffer: PackageOffer & { categoryLabel?: string; locationLabel?: string };
}

export interface AdPerformance {
  metrics: Record<"impressions" | "views" | "leads", PerformanceMetric> & {
    /**
     * Sits among the three metrics but holds plain numbers, so a loop over the values of metrics
     * must not expect a total and a series in it. A channel may be missing.
     */
    leadsBreakdown: Partial<Record<"phone" | "chat" | "sms" | "whatsapp", number>>;
  };
}
interface PerformanceMetric {
  total: number;
  /** Times are seconds. */
  series: { timestamp: number; value: number }[];
}

/** A buyer's contact about an ad, as the leads store sends it. */
export interface LeadDocument {
  lead_type_sk: LeadType;
  lead_id: string;
  time_sent_local: string;
  listing_id: string;
  listing_title?: string | null;
  /** An object or its JSON text. */
  attributes?: { ad_title?: string } | string | null;
  /**
   * May arrive as text, so convert it before calculating: "1500" + 1 gives "15001".
   */
  listing_price?: number | string | null;
  listing_currency?: string | null;
  listing_image_path?: string | null;
  user_id: string;
  user_name: string;
  agency_id: string;
  buyer_name?: string | null;
  buyer_id: string;
  buyer_phone?: string | null;
  call_recording_url?: string | null;
}

export interface WidgetBannerDocument {
  identifier: string;
  /** Names the thumbnails. */
  image: number;
  /**
   * Shown by the home slider in place of a thumbnail when image is 0 or full images are switched
   * on.
   */
  image_source: string;
  action: WidgetBannerAction;
  url: string;
  title: string;
}
export interface WidgetBanner extends Omit<WidgetBannerDocument, "image_source"> {
  imageSource: string;
}

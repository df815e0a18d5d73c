import type {
  AgentRoles,
  BillingInformation,
  DeliveryOrderStatus,
  DeliveryServiceType,
  FeaturedBusinessProduct,
  FeaturedBusinessRole,
  FeaturedBusinessType,
  LeadType,
  UserSettings,
  UserVerification,
} from "src/domain";
import type { Shot } from "../images/scenes/index.ts";
import type { Text, Words } from "./types.ts";

/** What a thumbnail is made from. */
export type Picture =
  | ({ id: number; kind: "photo" } & Shot)
  | { id: number; kind: "portrait"; object: string }
  /** A company's mark with its name. */
  | { id: number; kind: "sign"; name: string; object: string }
  | {
      id: number;
      kind: "banner";
      language: keyof Text;
      title: string;
      claim: readonly string[];
      colours: readonly [dark: string, light: string];
      photo: { subject: string; variant: number };
    }
  | { id: number; kind: "upload"; imageName: string };

/** A file that someone sent to a signed address. */
export interface Upload {
  imageName: string;
  contentType: string;
  /** Base64. */
  content: string;
  isPublic: boolean;
}

export interface WalletCredit {
  value: number;
  /** Seconds since 1970. */
  expiresAt: number;
}

export type Verification = Omit<UserVerification, "rejectionReason"> & { rejectionReason?: Words | null };

/** What the backend keeps about a user beside the account itself. */
export interface Profile {
  userExternalID: string;
  settings: UserSettings;
  billing: BillingInformation | null;
  verification: Verification;
  favorites: string[];
  wallet: WalletCredit[];
  hadWelcomeGift: boolean;
}

export interface SavedSearch {
  id: number;
  userExternalID: string;
  name: Words;
  params: Record<string, unknown>;
}

export interface Notification {
  id: number;
  userExternalID: string;
  text: Text;
  image: { id: number } | null;
  url: string;
  createdAt: number;
  viewedAt: number | null;
  readAt: number | null;
}

export interface Address {
  id: number;
  userExternalID: string;
  name: Words;
  isDefault: boolean;
  locationExternalID: string;
  addressLineOne: Words;
  addressLineTwo: Words;
  notes: Words;
}

export interface DeliveryOrder {
  id: number;
  adExternalID: string;
  buyerExternalID: string;
  status: DeliveryOrderStatus;
  deliveryType: DeliveryServiceType;
  addressID: number;
  buyerName: string;
  phoneNumber: string;
  alternativePhone: string | null;
  notes: string;
  createdAt: number;
  updatedAt: number;
}

export interface OrderLine {
  offerID: string;
  quantity: number;
  adID: number | null;
}

export interface Order {
  /** Digits. */
  externalID: string;
  userExternalID: string;
  lines: OrderLine[];
  createdAt: number;
  paidAt: number | null;
  source: string | null;
  /** What was paid; null where the amount is not on record. */
  total?: number | null;
  /** Set while the payment provider has the payment in hand. */
  pending?: { usesWallet: boolean } | null;
}

export interface Consumption {
  adExternalID: string;
  appliedAt: number;
  expiresAt: number;
}

export interface Purchase {
  id: number;
  userExternalID: string;
  /** Set when an agency shares its purchase out. */
  agentExternalID: string | null;
  orderExternalID: string;
  offerID: string;
  /** Bought for this one ad. */
  adExternalID: string | null;
  purchasedAt: string;
  startDate: string;
  expiresAt: string;
  usageLimit: number;
  usages: number;
  consumptions: Consumption[];
  /** Promotes each new ad of its category without being asked. */
  appliesItself?: boolean;
}

export interface Agency {
  id: number;
  externalID: string;
  name: Text;
  description: Text;
  logoID: number | null;
  active: boolean;
  roles: FeaturedBusinessRole[];
  shortNumber: string | null;
  createdAt: string;
  isVerified: boolean;
  type: FeaturedBusinessType;
  product: FeaturedBusinessProduct;
  categoryExternalID: string;
  credits: { total: number; expiresAt: number } | null;
}

export interface Agent {
  externalID: string;
  userExternalID: string;
  agencyExternalID: string;
  name: Text;
  roles: AgentRoles[];
  phoneNumber: string | null;
  whatsappNumber: string | null;
  email: string | null;
  assignedCredits: number;
}

export interface CreditUse {
  id: number;
  agencyExternalID: string;
  /** As they were then: the agent may have left since. */
  spender: Pick<Agent, "externalID" | "userExternalID" | "name">;
  /** An admin spends what the agency has not handed out, anybody else their own. */
  paidBy: "agency" | "agent";
  adExternalID: string;
  costID: string;
  credits: number;
  createdAt: number;
}

export interface Lead {
  id: string;
  type: LeadType;
  sentAt: number;
  adExternalID: string;
  /** Empty for a visitor who was not signed in. */
  buyerExternalID: string;
  /** Whether a call's recording is still there. A lost one has an address, too, which leads nowhere. */
  recording?: "kept" | "lost";
}

export interface Complaint {
  id: string;
  /** "ad" or "user". */
  about: string;
  aboutID: string;
  byExternalID: string;
  createdAt: number;
  template: Record<string, unknown>;
}

/** How often a free ad was posted in a category, in the window that began at `firstUsedAt`. */
export interface FreeAds {
  /** User and category. */
  id: string;
  firstUsedAt: string;
  used: number;
}

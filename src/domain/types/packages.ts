import type { AdLimitConditionOperator, PackageType, ProductStatus } from "../constants";

export interface ProductItem {
  id: number;
  type: PackageType;
  quantity?: number | null;
  /** Days. */
  duration?: number | null;
  /** Days between two automatic boosts. */
  frequency?: number | null;
}

interface ProductPackage {
  packageID: number;
  name: string;
  description: string;
  /** May hold markup. */
  valueProposition?: string | null;
  productItems: ProductItem[];
}

/** A package that can be bought. */
export interface PackageOffer {
  packageOfferID: string;
  price: number;
  discountPrice: number | null;
  /** External identifiers of where the package may be used. */
  categoryID?: string | null;
  locationID?: string | null;
  /** A short text that marks the recommended offer. */
  label?: string | null;
  /** Credits taken by each use. */
  productConsumptionWeight?: number;
  productPackage: ProductPackage;
}

/** A package that was bought. */
export interface Order {
  id: number;
  orderID?: string | number;
  status: ProductStatus;
  startDate: string;
  expiresAt: string;
  usageLimit: number;
  usages: number;
  productPackageOffer: PackageOffer & {
    categoryLabel?: string;
    locationLabel?: string;
  };
}

/** An entry of the cart. */
export interface ProductPackageOrder {
  packageOfferID: string;
  quantity?: number;
  adID?: number;
}
export interface ProductPackageOrderDTO {
  external_id: string;
  quantity?: number;
  ad_id?: number;
}

type LimitValue = string | number | boolean | null;

/** Every operator must hold. */
export type AdLimitOperators = Partial<Record<AdLimitConditionOperator, LimitValue | LimitValue[]>>;

/** How many free ads a person may post in a category within some days. */
export interface AdLimit {
  category: { id: number; externalID: string; name: string };
  /** Which ads the limit covers, in place of the category. */
  conditions?: {
    category?: AdLimitOperators | null;
    extraFields?: Record<string, AdLimitOperators | null> | null;
  } | null;
  quota: number;
  usedQuota: number;
  firstUsedAt?: string | null;
  durationInDays: number;
}

export interface ExchangeRateDocument {
  /** What one unit of the base currency is worth, by currency code. */
  rates: Partial<Record<string, number>>;
}
export interface ExchangeRate extends ExchangeRateDocument {
  selectedCurrency: string;
}

export interface PaymentItem {
  id: number;
  name: string;
  quantity: number;
  currentPrice: number;
}

export interface Payment {
  id: number;
  total: number | null;
  /** Seconds. */
  createdAt: number;
  orderExternalID: string;
  /** A `PaymentSource`, or one that the app does not know. */
  source: string;
  items: PaymentItem[];
}

export interface WalletBalance {
  balance: number;
  /** Seconds. */
  firstAmountToExpire?: { value: number; expiresAt: number } | null;
}

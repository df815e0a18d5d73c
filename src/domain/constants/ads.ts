import type { ValueOf } from "./valueOf";

/** Lite ads come from the search cluster, full ads from the backend. */
export const AdFormat = {
  LITE: "lite",
  FULL: "full",
} as const;
export type AdFormat = ValueOf<typeof AdFormat>;

export const AdType = {
  GENERAL: "general",
} as const;
export type AdType = ValueOf<typeof AdType>;

export const AdPurpose = {
  FOR_RENT: "for-rent",
  FOR_SALE: "for-sale",
  WANTED: "wanted",
} as const;
export type AdPurpose = ValueOf<typeof AdPurpose>;

/** The backend's state of an ad. */
export const AdState = {
  ACTIVE: "active",
  INACTIVE: "inactive",
  DELETED: "deleted",
  PENDING: "pending",
  SOLD: "sold",
  ARCHIVED: "archived",
  REJECTED: "rejected",
  SOFT_REJECTED: "soft_rejected",
  EXPIRED: "expired",
  LIMITED: "limited",
} as const;
export type AdState = ValueOf<typeof AdState>;

/** The state as shown to people: state, moderation and products in one. */
export const AdVirtualState = {
  ELITE: "elite",
  FEATURED: "featured",
  FEATURED_PENDING: "featured_pending",
  ELITE_PENDING: "elite_pending",
  ACTIVE: "active",
  EXPIRED: "expired",
  OUTDATED: "outdated",
  DISABLED: "disabled",
  SOLD: "sold",
  LIMITED: "limited",
  MODERATION_PENDING: "moderation_pending",
  MODERATION_HARD_REJECT: "moderation_hard_reject",
  MODERATION_SOFT_REJECT: "moderation_soft_reject",
} as const;
export type AdVirtualState = ValueOf<typeof AdVirtualState>;

/** The promotion that an ad carries or is asked about; "btt" is boost to top. */
export const AdProduct = {
  FEATURED: "featured",
  LIMITS: "limits",
  BTT: "btt",
  AUTOBOOST: "autoboost",
  ELITE: "elite",
} as const;
export type AdProduct = ValueOf<typeof AdProduct>;

/** What a product bundle paid with credits contains. Packages spell some of these differently: see PackageType. */
export const ProductType = {
  FEATURED: "featured_ad",
  ELITE: "elite_ad",
  LIMIT_BUMP: "ad_limit_bump",
  REFRESH: "refresh",
  AUTO_REFRESH_AD: "auto_refresh_ad",
  AUTO_REFRESH_CATEGORY: "auto_refresh_category",
  FREE_AD_WITH_COMMISSION: "free_ad_with_commission",
} as const;
export type ProductType = ValueOf<typeof ProductType>;

/** How buyers may reach the seller of an ad. */
export const AdContactInfoRole = {
  PHONE: "show_phone_number",
  CHAT: "allow_chat_communication",
  SHORT_NUMBER: "show_short_number",
  SHOW_BUY_WITH_DELIVERY_ON_SEARCH: "show_buy_with_delivery_on_search_page",
  WHATSAPP: "show_whatsapp_phone_number",
} as const;
export type AdContactInfoRole = ValueOf<typeof AdContactInfoRole>;

export const AdBadgeType = {
  VIRTUAL_TOUR: "virtual_tour",
  VIDEO: "video",
  DELIVERY: "delivery",
  DOCUMENTS: "documents",
  VERIFIED_SELLER: "verified_seller",
  CUSTOM_TAG: "custom",
  PURPOSE: "purpose",
} as const;
export type AdBadgeType = ValueOf<typeof AdBadgeType>;

export const DocumentTag = {
  DOCUMENT: "document",
  MANAGED: "managed",
  VERIFIED: "verified",
  CAR_DOCUMENT: "car_document",
  INSPECTION_SHEET: "inspection_sheet",
  ACTION_SHEET: "auction_sheet",
} as const;
export type DocumentTag = ValueOf<typeof DocumentTag>;

/** Attributes of an ad's extra fields that the app knows by name. */
export const AdExtraFieldsKeys = {
  PRICE: "price",
  PRICE_TYPE: "price_type",
  SECONDARY_PRICE: "secondary_price",
  MAKE: "make",
  MODEL: "model",
  AGENT_CODE: "agent_code",
  MILEAGE: "mileage",
  CONDITION: "new_used",
  OWNERSHIP: "ownership",
  FREE_AD_UNDERTAKING: "free-ad-commission",
  PETROL: "petrol",
  FURNISHED: "furnished",
  AREA: "ft",
  BEDROOMS: "rooms",
  BATHROOMS: "bathrooms",
  SALARY_PERIOD: "salary_period",
  SALARY_FROM: "salary_from",
  SALARY_TO: "salary_to",
  ROOMS: "rooms",
  DOWN_PAYMENT: "down_payment",
  INSTALLMENT_PLAN: "installment_plan",
  PAYMENT_OPTIONS: "payment_option",
  FT_UNIT: "ft_unit",
  YEAR: "year",
  RENTAL_PERIOD: "rental_period",
  INSURANCE: "insurance",
  INSURANCE_AMOUNT: "insurance_amount",
  VARIANT: "variant",
  TRANSMISSION: "transmission",
  ENGINE_CAPACITY: "engine_capacity",
  TYPE: "type",
} as const;
export type AdExtraFieldsKeys = ValueOf<typeof AdExtraFieldsKeys>;

/** Values of the "price_type" attribute. */
export const PriceType = {
  EXCHANGE: "exchange",
  FREE: "free",
  FIXED_PRICE: "price",
  NEGOTIABLE: "arranged",
  SECONDARY_PRICE: "secondary_price",
  REQUESTABLE: "requestable",
} as const;
export type PriceType = ValueOf<typeof PriceType>;

/** Only ads of these price types carry a price. */
export const PRICE_TYPES_WITH_PRICE: readonly PriceType[] = [PriceType.FIXED_PRICE, PriceType.NEGOTIABLE];

/** Values of the "payment_option" attribute. */
export const PaymentOptions = {
  CASH: "1",
  INSTALLMENT: "2",
  CASH_OR_INSTALLMENTS: "3",
} as const;
export type PaymentOptions = ValueOf<typeof PaymentOptions>;

export const PAYMENT_OPTIONS_WITH_DOWNPAYMENT: readonly PaymentOptions[] = [
  PaymentOptions.CASH_OR_INSTALLMENTS,
  PaymentOptions.INSTALLMENT,
];

/** Contact buttons of an ad. */
export const CTAKey = {
  SMS: "sms",
  CALL: "call",
  CHAT: "chat",
  BUY_WITH_DELIVERY: "buyWithDelivery",
  WHATSAPP: "whatsapp",
} as const;
export type CTAKey = ValueOf<typeof CTAKey>;

/** Buttons of an ad card that offers no contact. */
export const SearchCTAKey = {
  SHARE: "share",
  EDIT: "edit",
} as const;
export type SearchCTAKey = ValueOf<typeof SearchCTAKey>;

export const MyAdsConstants = Object.freeze({ PAGE_SIZE: 20 });

import type { ValueOf } from "./valueOf";

/** What a package offer contains. The order is the one in which bundles name their durations. */
export const PackageType = {
  ELITE_AD: "elite_ad",
  FEATURED_AD: "featured_ad",
  REFRESH_AD: "refresh_ad",
  AD_LIMIT_BUMP: "ad_limit_bump",
  AUTO_REFRESH_AD: "auto_refresh_ad",
  AUTO_REFRESH_CATEGORY: "auto_refresh_category",
} as const;
export type PackageType = ValueOf<typeof PackageType>;

/** The section of the package screens that lists an offer. */
export const PackageGroupKey = {
  AUTOBOOST: "autoboost",
  BOOST_TO_TOP: "boost_to_top",
  ELITE: "elite",
  FEATURED: "featured",
  LIMIT_AND_FEATURED: "limit_and_featured",
  LIMIT: "limit",
  LIMIT_AND_AUTOBOOST: "limit_and_autoboost",
} as const;
export type PackageGroupKey = ValueOf<typeof PackageGroupKey>;

/** Quotas that packages add to; several package groups may share one. */
export const GroupKey = {
  LIMIT: "limit",
  FEATURED: "featured",
  BOOST: "boost",
  ELITE: "elite",
} as const;
export type GroupKey = ValueOf<typeof GroupKey>;

/** Which offers a request asks for: those for one ad or those for several. */
export const ProductPackageRole = {
  PUBLIC: "public",
  SINGLE: "single",
  MULTIPLE: "multiple",
} as const;
export type ProductPackageRole = ValueOf<typeof ProductPackageRole>;

/** The status of a bought package. */
export const ProductStatus = {
  ACTIVE: "active",
  EXPIRED: "expired",
  SCHEDULED: "scheduled",
} as const;
export type ProductStatus = ValueOf<typeof ProductStatus>;

/** Operators of the rules that say which ads a free-ad limit covers. */
export const AdLimitConditionOperator = {
  MISSING: "miss",
  ONE_OF: "in",
  LESS_THAN: "lt",
  LESS_THAN_OR_EQUAL: "lte",
  GREATER_THAN: "gt",
  GREATER_THAN_OR_EQUAL: "gte",
} as const;
export type AdLimitConditionOperator = ValueOf<typeof AdLimitConditionOperator>;

/** Whose use of credits is shown. */
export const CreditsBreakdownScope = {
  ALL: "all",
  SELF: "self",
  AGENTS: "agents",
} as const;
export type CreditsBreakdownScope = ValueOf<typeof CreditsBreakdownScope>;

export const PaymentSource = {
  CHECKOUT: "checkout",
  JAZZ_CASH_VOUCHER: "jazz_cash_voucher",
  JAZZ_CASH_MOBILE_WALLET: "jazz_cash_mobile_wallet",
  QUENVAR: "quenvar",
  BEE: "bee",
  FAWRY: "fawry",
  TPAY: "tpay",
  WALLET: "wallet",
  ADMIN_TOOL: "admin_tool",
  BASATA: "basata",
} as const;
export type PaymentSource = ValueOf<typeof PaymentSource>;

/** Sections of the wallet's help, in the order shown. */
export const WalletInformationSectionKey = Object.freeze({
  WALLET_PAYMENT: "wallet_payment",
  WALLET_TOP_UP: "wallet_top_up",
  BALANCE_EXPIRATION: "balance_expiration",
  REFUNDS: "refunds",
  UNSUCCESSFUL_TRANSACTION: "unsuccessful_transaction",
} as const);
export type WalletInformationSectionKey = ValueOf<typeof WalletInformationSectionKey>;

import { AppError, AppErrorName, Resource } from "src/core";
import type { RequestResult } from "../http";
import type { RequestOptions } from "../http/transport";
import { AgenciesClient } from "./agencies";

/** The operation that answers each resource: those without one here can't be fetched. */
const fetchOperations = {
  [Resource.SAVED_SEARCHES]: "savedSearches",
  [Resource.WALLET_BALANCE]: "walletBalance",
  [Resource.USER_AGENCIES]: "userAgencies",
  [Resource.FEATURED_BUSINESS]: "getFeaturedBusiness",
  [Resource.AGENCY_PROFILE]: "agencyProfile",
  [Resource.BILLING_INFORMATION]: "billingInformation",
  [Resource.WIDGET_BANNER]: "widgetBanner",
  [Resource.CATEGORIES]: "categories",
  [Resource.NOTIFICATIONS]: "notifications",
  [Resource.CATEGORY_FIELDS]: "categoryFields",
  [Resource.AD]: "ad",
  [Resource.SELLER_PROFILE]: "sellerProfile",
  [Resource.PACKAGE_OFFERS]: "packageOffers",
  [Resource.MY_ADS]: "myAds",
  [Resource.FAVORITES]: "favorites",
  [Resource.BUYER_USERS]: "buyerUsers",
  [Resource.AD_LIMITS]: "userAdLimits",
  [Resource.USER_SETTINGS]: "userSettings",
  [Resource.ORDERS]: "orders",
  [Resource.AD_METRICS]: "adMetrics",
  [Resource.PAYMENTS]: "payments",
  [Resource.AD_PRODUCT_CREDIT_COSTS]: "adProductCreditCosts",
  [Resource.CREDIT_CONSUMPTION_LOG]: "creditConsumptionLog",
  [Resource.ADDRESS_INFORMATION]: "addresses",
  [Resource.AD_CONTACT_INFO]: "adContactInfo",
  [Resource.DELIVERY_CONSTRAINTS]: "deliveryConstraints",
  [Resource.ACTIVE_BUYER_DELIVERY_ORDERS]: "activeBuyerDeliveryOrders",
  [Resource.ARCHIVED_BUYER_DELIVERY_ORDERS]: "archivedBuyerDeliveryOrders",
  [Resource.ACTIVE_SELLING_DELIVERY_ORDERS]: "activeSellingDeliveryOrders",
  [Resource.ARCHIVED_SELLING_DELIVERY_ORDERS]: "archivedSellingDeliveryOrders",
  [Resource.SELLING_DELIVERY_ORDER_DETAILS]: "sellingDeliveryOrdersDetails",
  [Resource.EXCHANGE_RATE]: "exchangeRate",
  [Resource.USER_ROLES]: "userRoles",
  [Resource.POPULAR_SEARCHES]: "popularSearches",
  [Resource.AD_MODERATION_DETAILS]: "adModerationDetails",
  [Resource.AD_PACKAGE_CONSUMPTION]: "adPackageConsumption",
  [Resource.USER_VERIFICATION]: "userVerification",
  [Resource.REMOTE_CONFIG]: "remoteConfig",
  [Resource.AGENCY_ADS]: "agencyAds",
  [Resource.AGENCY_AGENTS]: "agencyAgents",
  [Resource.PROTOOL_AD_PERFORMANCE]: "adPerformance",
  [Resource.PROTOOL_AGENT_ADS]: "agentAds",
  [Resource.PROTOOL_LEADS]: "leads",
  [Resource.PROTOOL_AGENT_QUOTA]: "agentQuota",
  [Resource.CREDIT_INFO]: "creditInfo",
  [Resource.CREDIT_CONSUMPTION_BREAKDOWN]: "creditConsumptionBreakdown",
} as const satisfies Partial<Record<Resource, keyof AgenciesClient>>;

export type FetchedFromKorda = keyof typeof fetchOperations;

const creationOperations = {
  [Resource.SAVED_SEARCHES]: "addSavedSearch",
  [Resource.ADDRESS_INFORMATION]: "submitAddress",
  [Resource.BILLING_INFORMATION]: "submitBillingInformation",
  [Resource.DRAFT_AD]: "submitAd",
  [Resource.REPORT_AD]: "reportAd",
  [Resource.REPORT_USER]: "reportUser",
  [Resource.FAVORITES]: "toggleFavorite",
  [Resource.ACTIVE_BUYER_DELIVERY_ORDERS]: "requestDelivery",
  [Resource.OFFER_ACTION]: "offerActions",
  [Resource.USER_VERIFICATION]: "submitUserVerification",
  [Resource.AGENCY_AGENTS]: "changeAgent",
  [Resource.CREDIT_INFO]: "updateCredit",
} as const satisfies Partial<Record<Resource, keyof AgenciesClient>>;

export type CreatedAtKorda = keyof typeof creationOperations;

type Operation = (argument: unknown) => Promise<unknown>;

/** The backend may refuse an access token that should still hold. */
export interface BackendSession {
  getAccessToken(): string | null;
  /** Answers whether there is another token than the refused one. */
  replaceToken(refused: string, refusal: Error): Promise<boolean>;
}

const isRefusedSession = (error: unknown): error is AppError =>
  error instanceof AppError && error.name === AppErrorName.AUTH_REQUIRED;

/** The client of the backend platform. */
export class KordaAPI extends AgenciesClient {
  session?: BackendSession;

  override async request<Data = unknown>(url: string, options: RequestOptions): Promise<RequestResult<Data>> {
    const token = this.session?.getAccessToken();
    try {
      return await super.request<Data>(url, options);
    } catch (error) {
      if (token && isRefusedSession(error) && (await this.session?.replaceToken(token, error))) {
        return super.request<Data>(url, options);
      }
      throw error;
    }
  }

  async resource(key: string, params?: unknown): Promise<unknown> {
    return this.run(fetchOperations, key, params);
  }

  async createResource(key: string, data?: unknown): Promise<unknown> {
    return this.run(creationOperations, key, data);
  }

  private async run(
    operations: Readonly<Record<string, keyof AgenciesClient>>,
    key: string,
    argument: unknown,
  ): Promise<unknown> {
    const name = Object.hasOwn(operations, key) ? operations[key] : undefined;
    return name ? (this[name] as Operation).call(this, argument) : null;
  }
}

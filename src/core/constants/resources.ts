/**
 * Every resource of the store by the key that names its state, its action types and its stored copy.
 * Three keys differ from their member's name; devices and links hold them so.
 */
export const Resource = {
  // Search cluster
  DEFAULT_LOCATION: "defaultLocation",
  POPULAR_LOCATIONS: "popularLocations",
  PROMOTED_LOCATIONS: "promotedLocations",
  CATEGORY_FACETS: "categoryFacets",
  RELATED_ADS: "relatedAds",
  FEED: "feed",
  // Device storage
  LAST_SEARCH_FILTERS: "lastSearchFilters",
  RECENT_LOCATIONS: "recentLocations",
  IN_APP_REVIEW: "inAppReview",
  LOCAL_SAVED_ACCOUNTS: "localSavedAccounts",
  LOCAL_HIDDEN_ADS: "localHiddenAds",
  USER_PREFERENCES: "userPreferences",
  // Anti-abuse challenge
  TOLVIK_CHALLENGE: "tolvikChallenge",
  // Backend: catalogue and configuration
  CATEGORIES: "categories",
  CATEGORY_FIELDS: "categoryFields",
  REMOTE_CONFIG: "remoteConfig",
  EXCHANGE_RATE: "exchangeRates",
  WIDGET_BANNER: "widgetBanner",
  POPULAR_SEARCHES: "popularSearches",
  // Backend: ads, sellers and buyers
  AD: "ad",
  MY_ADS: "myAds",
  AD_LIMITS: "adLimits",
  AD_METRICS: "adMetrics",
  AD_CONTACT_INFO: "adContactInfo",
  AD_MODERATION_DETAILS: "adModerationDetails",
  AD_PACKAGE_CONSUMPTION: "adPackageConsumption",
  SELLER_PROFILE: "sellerProfile",
  AGENCY_PROFILE: "agencyProfile",
  FEATURED_BUSINESS: "featuredBusiness",
  BUYER_USERS: "buyerUsers",
  FAVORITES: "favorites",
  SAVED_SEARCHES: "savedSearches",
  DRAFT_AD: "draftAd",
  REPORT_AD: "reportAd",
  REPORT_USER: "reportUser",
  // Backend: the user's account
  USER_SETTINGS: "userSettings",
  USER_ROLES: "userRoles",
  USER_VERIFICATION: "userVerification",
  USER_AGENCIES: "userAgencies",
  NOTIFICATIONS: "notifications",
  BILLING_INFORMATION: "billingInformation",
  ADDRESS_INFORMATION: "addressInformation",
  // Backend: purchases
  PACKAGE_OFFERS: "packageOffers",
  ORDERS: "orders",
  PAYMENTS: "payments",
  WALLET_BALANCE: "walletBalance",
  INVOICES: "invoices",
  // Backend: delivery
  DELIVERY_CONSTRAINTS: "deliveryConstraints",
  ACTIVE_BUYER_DELIVERY_ORDERS: "activeBuyerDeliveryOrders",
  ARCHIVED_BUYER_DELIVERY_ORDERS: "archivedBuyerDeliveryOrders",
  ACTIVE_SELLING_DELIVERY_ORDERS: "activeSellingDeliveryOrders",
  ARCHIVED_SELLING_DELIVERY_ORDERS: "arcivedSellingDeliveryOrders",
  SELLING_DELIVERY_ORDER_DETAILS: "sellingDeliveryOrderDetails",
  OFFER_ACTION: "offerAction",
  // Backend: business tool
  AGENCY_ADS: "agencyAds",
  AGENCY_AGENTS: "agencyAgents",
  PROTOOL_AD_PERFORMANCE: "protoolAdPerformance",
  PROTOOL_AGENT_ADS: "protoolAgentAds",
  PROTOOL_LEADS: "protoolLeads",
  PROTOOL_AGENT_QUOTA: "protoolAgentQuota",
  AD_PRODUCT_CREDIT_COSTS: "adProductCreditCost",
  CREDIT_INFO: "creditInfo",
  CREDIT_CONSUMPTION_LOG: "creditConsumptionLog",
  CREDIT_CONSUMPTION_BREAKDOWN: "creditConsumptionBreakdown",
  // Reserved
  FILTER_VALUES: "filterValues",
  LOCATIONS: "locations",
  PERSONAL_ADS: "personalAds",
} as const;
export type Resource = (typeof Resource)[keyof typeof Resource];

/** Emptied when a session ends. */
export const userRelatedResources: readonly Resource[] = [
  Resource.FAVORITES,
  Resource.PERSONAL_ADS,
  Resource.NOTIFICATIONS,
  Resource.SELLER_PROFILE,
  Resource.BILLING_INFORMATION,
  Resource.ORDERS,
  Resource.INVOICES,
  Resource.DRAFT_AD,
  Resource.PACKAGE_OFFERS,
  Resource.MY_ADS,
  Resource.BUYER_USERS,
  Resource.AD_LIMITS,
  Resource.USER_SETTINGS,
  Resource.AD_METRICS,
  Resource.PAYMENTS,
  Resource.AD_CONTACT_INFO,
  Resource.AGENCY_PROFILE,
  Resource.ADDRESS_INFORMATION,
  Resource.WALLET_BALANCE,
  Resource.ACTIVE_BUYER_DELIVERY_ORDERS,
  Resource.ARCHIVED_BUYER_DELIVERY_ORDERS,
  Resource.ACTIVE_SELLING_DELIVERY_ORDERS,
  Resource.ARCHIVED_SELLING_DELIVERY_ORDERS,
  Resource.USER_AGENCIES,
  Resource.SELLING_DELIVERY_ORDER_DETAILS,
  Resource.OFFER_ACTION,
  Resource.USER_ROLES,
  Resource.AD_MODERATION_DETAILS,
  Resource.SAVED_SEARCHES,
  Resource.LOCAL_HIDDEN_ADS,
  Resource.RECENT_LOCATIONS,
  Resource.USER_VERIFICATION,
  Resource.AGENCY_ADS,
  Resource.AGENCY_AGENTS,
  Resource.PROTOOL_AD_PERFORMANCE,
  Resource.PROTOOL_LEADS,
  Resource.CREDIT_INFO,
  Resource.CREDIT_CONSUMPTION_LOG,
  Resource.CREDIT_CONSUMPTION_BREAKDOWN,
  Resource.PROTOOL_AGENT_ADS,
  Resource.PROTOOL_AGENT_QUOTA,
  Resource.AD_PRODUCT_CREDIT_COSTS,
  Resource.AD_PACKAGE_CONSUMPTION,
  Resource.AD,
  Resource.DELIVERY_CONSTRAINTS,
] as const satisfies readonly Resource[];

/** Preloaded at start-up and restored from a stored copy first. */
export const persistentPreloadedResource = [
  Resource.CATEGORIES,
  Resource.CATEGORY_FIELDS,
  Resource.POPULAR_LOCATIONS,
  Resource.DEFAULT_LOCATION,
  Resource.EXCHANGE_RATE,
  Resource.PROMOTED_LOCATIONS,
] as const satisfies readonly Resource[];

/** Preloaded at start-up from the device's storage. */
export const nonPersistentPreloadedResource = [
  Resource.LAST_SEARCH_FILTERS,
  Resource.RECENT_LOCATIONS,
  Resource.IN_APP_REVIEW,
  Resource.LOCAL_SAVED_ACCOUNTS,
  Resource.USER_PREFERENCES,
] as const satisfies readonly Resource[];

/** Start-up waits for all of these. */
export const preloadedResources = [
  ...persistentPreloadedResource,
  ...nonPersistentPreloadedResource,
] as const satisfies readonly Resource[];

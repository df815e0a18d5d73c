/*
 * Describes, for each listed resource, how to fetch it and what the result must contain. An entry
 * names who is signed in, the request's parameters, the transformer applied to the document, and
 * dotted paths into the outcome. The test loads every entry once in English and once in Arabic.
 * Paths under texts must follow the language, while those under values must merely be present in
 * both. An entry with neither still has to load without an error being reported.
 */
import type { Resource } from "src/core";
import {
  type AgentDocument,
  type CategoryDocument,
  creditConsumptionLogTransformer,
  type FullAdDocument,
  type Page,
  productConsumptionTransformer,
  transformAdModerationDetails,
  transformAgentDTO,
  transformBuyingDeliveryOrders,
  transformCategory,
  transformCategoryFields,
  transformCreditInfo,
  transformExchangeRate,
  transformFullAd,
  transformPopularSearches,
  transformSellingDeliveryOrders,
  transformWidgetBanner,
  type WidgetBannerDocument,
} from "src/domain";
import { transformRemoteConfig } from "../../remoteConfig";
import {
  adOf,
  agentOf,
  BUYER,
  found,
  idOf,
  NOBODY,
  OWNER,
  ofAgency,
  ofUser,
  QUOTA_OWNER,
  SELLER,
  store,
} from "./people";

/**
 * Lifts a transformer for one document to a whole list. The inner arrow passes on the document
 * alone, so map's index and array never reach the transformer as extra arguments.
 */
const each =
  <In, Out>(transform: (one: In) => Out) =>
  (all: readonly In[]) =>
    all.map((one) => transform(one));
/**
 * Transforms the ads of a page and keeps its other fields, which is why a path such as "count"
 * still works afterwards.
 */
const eachResult = (page: Page<FullAdDocument>) => ({ ...page, results: page.results.map(transformFullAd) });

export interface Load {
  /**
   * Null stands for a visitor who isn't signed in.
   */
  who: string | null;
  /**
   * A function, so that the store is searched when the test runs rather than while this module
   * loads.
   */
  params?: () => object;
  /**
   * Typing the parameter as never lets transformers for quite different documents share this one
   * field.
   */
  transformer?: (document: never) => unknown;
  /** Where the stored data hold texts that follow the language. */
  texts?: string[];
  /** Where they hold something whatever the language. */
  values?: string[];
}

/**
 * Returns a function to fit params. Where more parameters are needed, call it at once and spread
 * the result, as protoolAdPerformance does.
 */
const ownAd = (name: string) => () => ({ adExternalID: adOf(name).externalID, ...ofUser(name) });

/** What each resource holds after a fetch. */
export const loads: Partial<Record<Resource, Load>> = {
  categories: {
    who: NOBODY,
    transformer: each<CategoryDocument, unknown>(transformCategory),
    texts: ["0.displayName"],
  },
  categoryFields: { who: NOBODY, transformer: transformCategoryFields, texts: ["0.name"] },
  exchangeRates: {
    who: NOBODY,
    transformer: transformExchangeRate,
    values: ["rates.LBP", "selectedCurrency"],
  },
  widgetBanner: {
    who: NOBODY,
    transformer: each<WidgetBannerDocument, unknown>(transformWidgetBanner),
    texts: ["0.title"],
    values: ["0.imageSource"],
  },
  remoteConfig: { who: NOBODY, transformer: transformRemoteConfig, values: ["OTPOption", "HCaptchaSiteKey"] },
  popularSearches: {
    who: NOBODY,
    // The location is looked up by its level, so no ID has to be written down here.
    params: () => ({
      locationID: found(store.locations.find(({ level }) => level === 0)).id,
      categoryID: -1,
    }),
    transformer: transformPopularSearches,
    texts: ["0.value"],
  },
  ad: {
    who: NOBODY,
    params: () => ({ externalID: adOf(SELLER).externalID }),
    transformer: transformFullAd,
    texts: ["title", "description", "category.0.name", "location.0.name"],
  },
  adContactInfo: {
    who: NOBODY,
    params: () => ({ externalID: adOf(SELLER).externalID }),
    values: ["mobile"],
  },
  adMetrics: { who: SELLER, params: () => ({ adExternalIDs: ["1", adOf(SELLER).externalID] }) },
  sellerProfile: { who: NOBODY, params: () => ({ externalID: idOf(SELLER) }), values: ["name", "createdAt"] },
  buyerUsers: { who: SELLER, params: () => ({ externalIDs: [idOf(BUYER)] }), values: ["0.name"] },
  agencyProfile: {
    who: NOBODY,
    // The profile carries both name fields whatever the language, so they are listed as values
    // rather than texts.
    params: () => ({ externalID: agentOf(OWNER).agencyExternalID }),
    values: ["name", "name_l1"],
  },
  featuredBusiness: {
    who: NOBODY,
    params: () => ({ categoryExternalID: "95", product: "featured" }),
    values: ["0.name", "0.name_l1"],
  },
  myAds: {
    who: SELLER,
    params: () => ofUser(SELLER),
    transformer: eachResult,
    texts: ["results.0.title"],
    values: ["count"],
  },
  adModerationDetails: {
    who: SELLER,
    // Needs an ad in the rejected state, since the path checked is the moderation's message to the
    // seller.
    params: () => ({ ...ofUser(SELLER), adExternalID: adOf(SELLER, "rejected").externalID }),
    transformer: transformAdModerationDetails,
    texts: ["longMessage"],
  },
  adLimits: { who: SELLER, params: () => ofUser(SELLER), texts: ["0.category.name"], values: ["0.quota"] },
  userRoles: { who: SELLER, params: () => ofUser(SELLER), values: ["0"] },
  userSettings: { who: SELLER, params: () => ofUser(SELLER), values: ["pushNotificationLanguage"] },
  userVerification: { who: SELLER, params: () => ofUser(SELLER), values: ["status", "expiresAt"] },
  billingInformation: { who: SELLER, params: () => ({ externalID: idOf(SELLER) }), values: ["customerName"] },
  favorites: { who: SELLER, params: () => ofUser(SELLER), values: ["0.adExternalID"] },
  savedSearches: { who: SELLER, params: () => ofUser(SELLER), values: ["length"] },
  notifications: { who: SELLER, params: () => ofUser(SELLER), texts: ["results.0.text"], values: ["next"] },
  packageOffers: {
    who: SELLER,
    // The filters must leave at least one offer, because the path starts at index 0.
    params: () => ({
      categoryExternalID: "95",
      locationExternalID: "0-1",
      roles: ["multiple"],
      types: ["elite_ad"],
    }),
    texts: ["0.productPackage.name"],
  },
  orders: { who: SELLER, params: () => ofUser(SELLER), texts: ["0.productPackageOffer.categoryLabel"] },
  adPackageConsumption: {
    who: SELLER,
    // Only a purchase with at least one consumption can give a page with a first result. If the
    // store has none, found throws.
    params: () => ({
      ...ofUser(SELLER),
      productPurchaseID: found(store.purchases.find(({ consumptions }) => consumptions.length > 0)).id,
    }),
    texts: ["results.0.title"],
  },
  payments: {
    who: SELLER,
    params: () => ({ ...ofUser(SELLER), ascending: true }),
    texts: ["results.0.items.0.name"],
  },
  walletBalance: {
    who: SELLER,
    // Dots reach into nested objects, so the second path fails when no amount is due to expire.
    params: () => ofUser(SELLER),
    values: ["balance", "firstAmountToExpire.value"],
  },
  deliveryConstraints: { who: SELLER, values: ["maxWeight"] },
  activeBuyerDeliveryOrders: {
    who: SELLER,
    // The seller is the buyer in this entry and the next, so the account must also have orders of
    // its own, both active and archived.
    params: () => ofUser(SELLER),
    transformer: transformBuyingDeliveryOrders,
    texts: ["0.ad.title"],
  },
  archivedBuyerDeliveryOrders: {
    who: SELLER,
    params: () => ofUser(SELLER),
    transformer: transformBuyingDeliveryOrders,
    texts: ["0.ad.title"],
  },
  activeSellingDeliveryOrders: {
    who: SELLER,
    params: () => ofUser(SELLER),
    transformer: transformSellingDeliveryOrders,
    texts: ["0.title"],
  },
  arcivedSellingDeliveryOrders: {
    who: SELLER,
    params: () => ofUser(SELLER),
    transformer: transformSellingDeliveryOrders,
    texts: ["0.title"],
  },
  sellingDeliveryOrderDetails: {
    who: SELLER,
    // Asks about one ad instead of a user. The rows go through the buying transformer, hence the
    // nested "0.ad.title" where the selling lists have "0.title".
    params: () => ({ adExternalID: adOf(SELLER).externalID, status: "active" }),
    transformer: transformBuyingDeliveryOrders,
    texts: ["0.ad.title"],
    values: ["0.buyer.name"],
  },
  addressInformation: {
    who: SELLER,
    // Each name here holds both languages side by side, so both are checked as values in either
    // run.
    params: () => ({ externalID: idOf(SELLER) }),
    values: ["0.locationPath.0.name.en", "0.locationPath.0.name.ar"],
  },
  userAgencies: { who: OWNER, params: () => ofUser(OWNER), values: ["0.name", "0.name_l1"] },
  agencyAds: {
    who: OWNER,
    params: () => ofAgency(OWNER),
    transformer: eachResult,
    texts: ["results.0.title"],
  },
  agencyAgents: {
    who: OWNER,
    params: () => ofAgency(OWNER),
    transformer: each<AgentDocument, unknown>(transformAgentDTO),
    texts: ["0.agency.name"],
  },
  protoolAgentAds: {
    who: OWNER,
    // Combines the owner's user ID with the same person's agent ID; the two are different
    // identifiers.
    params: () => ({ ...ofUser(OWNER), agentExternalID: agentOf(OWNER).externalID }),
    transformer: eachResult,
    texts: ["results.0.title"],
  },
  protoolAdPerformance: {
    who: OWNER,
    // Starting from timestamp 0 sets no practical lower bound on the period, so the series can
    // include any recorded view.
    params: () => ({ ...ownAd(OWNER)(), startTimestamp: 0 }),
    values: ["metrics.views.series.0.value"],
  },
  protoolLeads: { who: OWNER, params: () => ({ page: 1 }), values: ["data.0.lead_id"] },
  protoolAgentQuota: {
    who: QUOTA_OWNER,
    // The agency comes from its owner and the agent is another person, so both must exist in the
    // store.
    params: () => ({ ...ofAgency(QUOTA_OWNER), agentExternalID: agentOf("Dima Moussa").externalID }),
    texts: ["0.productPackageOffer.productPackage.name"],
    values: ["0.totalLimit"],
  },
  adProductCreditCost: { who: OWNER, params: ownAd(OWNER), values: ["0.credits"] },
  creditInfo: {
    who: OWNER,
    // The paths name fields of the transformed result, not of the fetched document. A total of 0
    // would pass, as only null and undefined count as absent.
    params: () => ofAgency(OWNER),
    transformer: transformCreditInfo,
    values: ["total", "assigned"],
  },
  creditConsumptionLog: {
    who: OWNER,
    // The log and the breakdown below take the same parameters and differ in their transformer:
    // one gives a page with results, the other a plain list.
    params: () => ({ ...ofAgency(OWNER), scope: "all" }),
    transformer: creditConsumptionLogTransformer,
    texts: ["results.0.productLabel", "results.0.ad.title"],
  },
  creditConsumptionBreakdown: {
    who: OWNER,
    params: () => ({ ...ofAgency(OWNER), scope: "all" }),
    transformer: productConsumptionTransformer,
    texts: ["0.name"],
  },
};

/**
 * Matches as soon as one Arabic letter occurs anywhere, so "iPhone جديد" counts as Arabic. Digits
 * and punctuation lie outside the range, and a text made only of them counts as not Arabic.
 */
export const ARABIC = /[\u0621-\u064a]/;

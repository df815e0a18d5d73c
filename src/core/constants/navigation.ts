/** What happens once a category is chosen in the picker. */
export const CategoryRefineAction = {
  REFINE_AND_GO_TO_SEARCH: "CATEGORY_REFINE_ACTION/REFINE_AND_GO_TO_SEARCH",
  REFINE_AND_GO_TO_SELL: "CATEGORY_REFINE_ACTION/REFINE_AND_GO_TO_SELL",
  REFINE_AND_GO_BACK: "CATEGORY_REFINE_ACTION/REFINE_AND_GO_BACK",
  REFINE_FOR_PACKAGES: "CATEGORY_REFINE_ACTION/REFINE_FOR_PACKAGES",
  REFINE_MY_ADS_CATEGORY_AND_GO_BACK: "CATEGORY_REFINE_ACTION/REFINE_MY_ADS_CATEGORY_AND_GO_BACK",
  REFINE_PRO_TOOL_ADS_CATEGORY: "CATEGORY_REFINE_ACTION/REFINE_PRO_TOOL_ADS_CATEGORY",
  REFINE_CATEGORY_FACETS_AND_GO_BACK: "CATEGORY_FACETS/REFINE_ACTION/REFINE_AND_GO_BACK",
} as const;
export type CategoryRefineAction = (typeof CategoryRefineAction)[keyof typeof CategoryRefineAction];

/** What happens once a location is chosen in the picker. */
export const LocationRefineAction = {
  REFINE_FOR_SELL_AND_GO_BACK: "LOCATION_REFINE/REFINE_FOR_SALE",
  REFINE_AND_GO_BACK: "LOCATION_REFINE/REFINE_AND_GO_BACK",
  REFINE_AND_GO_TO_EXPLORE: "LOCATION_REFINE/REFINE_AND_GO_TO_EXPLORE",
  REFINE_AND_GO_TO_SEARCH: "LOCATION_REFINE/REFINE_AND_GO_TO_SEARCH",
  REFINE_FOR_SELLER_PROFILE: "LOCATION_REFINE/REFINE_FOR_SELLER_PROFILE",
  REFINE_FOR_SELLER_PROFILE_FILTERS: "LOCATION_REFINE/REFINE_FOR_SELLER_PROFILE_FILTERS",
  REFINE_FOR_PROPERTY_VERTICAL: "LOCATION_REFINE/REFINE_FOR_PROPERTY_VERTICAL",
  REFINE_FOR_PRO_TOOL_ADS_FILTERS: "LOCATION_REFINE/REFINE_FOR_PRO_TOOL_ADS_FILTERS",
} as const;
export type LocationRefineAction = (typeof LocationRefineAction)[keyof typeof LocationRefineAction];

/** What the back control of the ad page does. */
export const AdDetailsBackAction = {
  GO_BACK: "goBack",
  GO_BACK_AND_CLEAR_AD: "goBackAndClear",
  CLEAR_SELL_ROUTES: "clearSellRoutes",
} as const;
export type AdDetailsBackAction = (typeof AdDetailsBackAction)[keyof typeof AdDetailsBackAction];

/** Where leaving the screens of an exceeded free-ad limit leads. */
export const LimitedWaitAction = {
  RESET: "reset",
  BACK: "back",
} as const;
export type LimitedWaitAction = (typeof LimitedWaitAction)[keyof typeof LimitedWaitAction];

export const CaptchaCompletedSuccessAction = {
  GO_BACK: "goBack",
  COMPUTE_NEXT_SCREEN: "computeNextScreen",
} as const;
export type CaptchaCompletedSuccessAction =
  (typeof CaptchaCompletedSuccessAction)[keyof typeof CaptchaCompletedSuccessAction];

/** The segment of a chat link after "/chat/". */
export const ChatNavigationAction = {
  READ: "user",
  CREATE: "new",
} as const;
export type ChatNavigationAction = (typeof ChatNavigationAction)[keyof typeof ChatNavigationAction];

export const DetailsPageType = {
  REMARKETING: "alt_offerdetail",
} as const;
export type DetailsPageType = (typeof DetailsPageType)[keyof typeof DetailsPageType];

/** Whether back leaves the web view or steps back in its page. */
export const WebViewBackBehaviour = {
  IN_APP: "IN_APP",
  IN_WEBVIEW: "IN_WEBVIEW",
} as const;
export type WebViewBackBehaviour = (typeof WebViewBackBehaviour)[keyof typeof WebViewBackBehaviour];

/** Why the screens after posting were reached. */
export const PostAdRefererAction = {
  EDIT: "edit",
  CREATE: "create",
  REPUBLISH: "republish",
  FREE_AD_UNDERTAKING: "free_ad_undertaking",
} as const;
export type PostAdRefererAction = (typeof PostAdRefererAction)[keyof typeof PostAdRefererAction];

/** Packages publish an ad that the limit holds back, or promote one. */
export const PackageSelectionReason = {
  LIMITED: "limited",
  UPGRADE: "upgrade",
} as const;
export type PackageSelectionReason = (typeof PackageSelectionReason)[keyof typeof PackageSelectionReason];

/** What credits are spent on. */
export const CreditsConsumptionAction = {
  POST: 0,
  PROMOTE: 1,
} as const;
export type CreditsConsumptionAction =
  (typeof CreditsConsumptionAction)[keyof typeof CreditsConsumptionAction];

/** The section of a "/myorders/" link. */
export const UserOrdersSection = {
  PAYMENTS: "payments",
  ORDERS: "orders",
  BILLING: "billing",
  BUYING: "buying",
  SELLING: "selling",
  ADDRESSES: "addresses",
} as const;
export type UserOrdersSection = (typeof UserOrdersSection)[keyof typeof UserOrdersSection];

export const ProductPurchaseStatus = {
  ACTIVE: "active",
  SCHEDULED: "scheduled",
  EXPIRED: "expired",
} as const;
export type ProductPurchaseStatus = (typeof ProductPurchaseStatus)[keyof typeof ProductPurchaseStatus];

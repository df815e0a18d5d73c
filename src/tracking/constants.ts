export { EventName } from "./eventNames";

/** The screen on which an event happens. */
export const PageType = {
  // General screens.
  LOCATION: "location",
  LOGIN: "login",
  SIGN_UP: "signup",
  SAVED_ACCOUNTS: "saved_accounts",
  SETTINGS: "settings",
  NOTIFICATION_SETUP: "notification_setup",
  NOTIFICATIONS: "notifications",
  HOME: "home",
  SEARCH: "search",
  SEARCH_RESULTS: "searchresult",
  LOGGED_OUT_PROFILE: "user-profile",
  MY_PROFILE: "my-profile",
  USER_VERIFICATION: "user-verification",
  SELLER_PROFILE: "seller-profile",
  CHAT: "chat",
  // Selling, packages and payment.
  ADD_LISTING: "add-listing",
  ADD_LISTING_SUCCESS: "add-listing-success",
  PACKAGE_PAGE: "package-page",
  PAYMENT: "payment",
  SELL_FASTER: "sell_faster",
  // Account, orders and help.
  MY_LISTINGS: "my_listings",
  LANGUAGE_SWITCHER: "language_switcher",
  CART: "view-cart",
  BUY_PACKAGE: "click_buy_package",
  INVOICES_BILLING: "invoices-billing",
  MY_ORDERS: "my-orders",
  BILLING_INFORMATION: "billing-information",
  PRIVACY: "open_privacy",
  HELP_AND_SUPPORT: "click_help_support",
  // Browsing and ads.
  REPORT: "report",
  CATEGORY_LISTING: "category-listing",
  VERTICAL_LANDING_PAGE: "vertical_landing_page",
  CATEGORY_PAGE: "categorypage",
  AD_DETAIL: "offerdetail",
  FREE_AD_PAYMENT: "free_ad_payment_selection",
  FREE_AD_CONFIRMATION: "free_ad_confirmation",
  BUY_WITH_DELIVERY: "buy_with_delivery",
  // Identity verification.
  VERIFICATION_START: "verification_start",
  VERIFICATION_ENTER_PHONE: "verification_enter_phone",
  VERIFICATION_CONFIRM_PHONE: "verification_confirm_phone",
  VERIFICATION_SCAN_DOCUMENTS_START: "scan_documents_start",
  VERIFICATION_SCAN_DOCUMENTS: "verification_scan_documents",
  VERIFICATION_PREVIEW_DOCUMENTS: "verification_preview_documents",
  VERIFICATION_PREVIEW_PHOTOS: "verification_preview_photos",
  VERIFICATION_TAKE_SELFIES_START: "take_photos_start",
  VERIFICATION_TAKE_SELFIES: "verification_take_photos",
  VERIFICATION_FINISH: "verification_finish",
  // Wallet.
  WALLET: "wallet",
  WALLET_INFORMATION: "wallet_information",
  WALLET_TOP_UP: "wallet_top_up",
  // Business tool.
  PRO_TOOL_FILTERS: "protool_filters",
  PRO_TOOL_LEADS_DETAILS: "leads_details",
  PRO_TOOL_DASHBOARD: "dashboard",
  PRO_TOOL_AD_DETAILS: "my_listing_details",
  PRO_TOOL_AGENTS: "users_page",
  PRO_TOOL_AGENT_DETAIL: "user_details",
  PRO_TOOL_LEADS: "leads_page",
} as const;
export type PageType = (typeof PageType)[keyof typeof PageType];

/** The part of the screen. */
export const PageSection = {
  BODY: "body",
  HEADER: "header",
  FOOTER: "footer",
  FILTERS: "filters",
  PACKAGE_SELECTION: "package_selection",
  NOTIFICATIONS: "notifications",
  LOGIN_POPUP: "login-popup",
  BROWSE_CATEGORY: "browse-category",
  POPULAR_CATEOGRY: "popular-category",
  AD_BODY: "ad-body",
} as const;
export type PageSection = (typeof PageSection)[keyof typeof PageSection];

/** What the "value" of an event holds. */
export const EventParamName = {
  LOGIN_WITH: "login_with",
  SEARCH_LOCATION: "search_location",
  SELECT_LOCATION: "select_location",
  HISTORY_ITEM_SEARCH: "history_item_search",
  CHAT_ACTION: "chat_action",
  TOGGLE_PHONE: "number_toggle",
  PUBLISH_FAIL: "publish_fail",
  PROFILE_CHANGES: "profile_changes",
  SIGNUP_PHONE: "signup_phone",
  SIGNUP_EMAIL: "signup_email",
  PASS_CHANGE: "pass_change",
  SEND_OTP: "otp-sent",
  RESEND_OTP: "otp-resent",
  RECEIVED_OTP: "received_otp",
  LOGIN_ERROR: "login_error",
  CHAT_FILTER: "chat_filter",
  CHAT_REPORT_REASON: "chat_report_reason",
  RECOVER_PASS_WITH: "recover_pass_with",
  SEND_AN_OFFER: "send_an_offer",
  REPORT_CHAT: "report-chat",
} as const;
export type EventParamName = (typeof EventParamName)[keyof typeof EventParamName];

export const ActionStatus = {
  SUCCESS: "success",
  FAILURE: "failure",
} as const;
export type ActionStatus = (typeof ActionStatus)[keyof typeof ActionStatus];

export const AppSection = {
  PROTOOL: "protool",
} as const;
export type AppSection = (typeof AppSection)[keyof typeof AppSection];

export const PostAdFlowType = {
  EDIT: "edit",
  REPUBLISH: "republish",
  POST_AD: "post_ad",
} as const;
export type PostAdFlowType = (typeof PostAdFlowType)[keyof typeof PostAdFlowType];

export const LoginMethod = {
  GOOGLE: "google",
  FACEBOOK: "facebook",
  APPLE: "apple",
  PHONE: "phone",
  EMAIL: "email",
  HUAWEI: "huawei",
  BIOMETRICS: "biometrics",
} as const;
export type LoginMethod = (typeof LoginMethod)[keyof typeof LoginMethod];

export const UserType = {
  B2C: "B2C",
  B2B: "B2B",
} as const;
export type UserType = (typeof UserType)[keyof typeof UserType];

export const TrackingActions = {
  TRACK_EVENT: "ANALYTICS/TRACK_EVENT",
  TRACK_AD_EVENT: "ANALYTICS/TRACK_AD_EVENT",
} as const;
export type TrackingActions = (typeof TrackingActions)[keyof typeof TrackingActions];

export const LeadActions = {
  INGEST_AD_PHONE_VIEW: "LEAD_ACTIONS/INGEST_AD_PHONE_VIEW",
  INGEST_AD_SMS_VIEW: "LEAD_ACTIONS/INGEST_AD_SMS_VIEW",
  INGEST_AD_CHAT_LEAD: "LEAD_ACTIONS/INGEST_AD_CHAT_LEAD",
  INGEST_AD_WHATSAPP_VIEW: "LEAD_ACTIONS/INGEST_AD_WHATSAPP_VIEW",
  INGEST_AD_VIEW: "LEAD_ACTIONS/INGEST_AD_VIEW",
  INGEST_AD_IMPRESSIONS: "LEAD_ACTIONS/INGEST_AD_IMPRESSIONS",
  INGEST_HOME_BANNER_VIEW: "LEAD_ACTIONS/INGEST_HOME_BANNER_VIEW",
  INGEST_HOME_BANNER_LEAD: "LEAD_ACTIONS/INGEST_HOME_BANNER_LEAD",
} as const;
export type LeadActions = (typeof LeadActions)[keyof typeof LeadActions];

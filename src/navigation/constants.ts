/** Every screen is reached by one of these names; no route name is written as a literal elsewhere. */

/** The bottom tabs inside the "tab" route. */
export const MainTabRoutes = {
  EXPLORE: "explore",
  CHAT_INBOX: "chat_inbox",
  PLACEHOLDER_SELL: "placeholderSell",
  MY_ADS: "myAds",
  MY_ACCOUNT: "myAccount",
  PROTOOL: "protool",
} as const;

/** Screens shown over the current one. */
export const ModalRoutes = {
  SYSTEM_SETTINGS_MODAL: "systemSettingsModal",
  LEARN_MORE: "learnMore",
  SAFETY_TIPS: "safetyTips",
  ACTIVATE_NOTIFICATIONS: "activateNotifications",
  REJECT_OFFER: "rejectOffer",
  UNLINK_ACCOUNT_WIPE_DATA: "unlinkAccountWipeData",
  COUNTRY_PICKER: "countryPicker",
  REVIEW_FEELING_MODAL: "reviewFeelingModal",
  THANKS_FOR_REVIEW_MODAL: "thanksForReviewModal",
  REPORT_USER_FORM: "reportUserForm",
  REPORT_AD_FORM: "reportAdForm",
  CHAT_GALLERY_MODAL: "chatGalleryModal",
  AD_GALLERY_MODAL: "adGalleryModal",
  SOLD_OUTSIDE: "soldOutside",
  PROPERTIES_TYPE_MODAL: "propertiesTypeModal",
  EDIT_PROFILE_PICTURE: "editProfilePicture",
  SUSPEND_ACCOUNT_CONFIRMATION_MODAL: "suspendAccountConfirmationModal",
  LOADING_MODAL: "loadingModal",
  USER_VERIFICATION_FLOW: "userVerificationFlow",
  USER_VERIFICATION_SUBMIT: "userVerificationSubmit",
  USER_VERIFICATION_ERROR: "userVerificationError",
  RESOURCE_LOADING: "resourceLoadingModal",
  CHAT_SUSPICIOUS_MESSAGE_MODAL: "chatSuspiciousMessageModal",
  CHAT_EXTERNAL_LINK_MODAL: "chatExternalLinkModal",
  MILEAGE_INFO_MODAL: "mileageInfoModal",
  FINISH_SETTING_UP_PROFILE: "finishSettingUpProfile",
  WALLET_TOP_UP: "walletTopUp",
  AD_DETAILS_SECTION: "adDetailsSection",
  AD_MULTIPLE_ENUM_FIELDS_SECTION: "adMultipleEnumFieldsSection",
  AD_DESCRIPTION_SECTION: "adDescriptionSection",
  QUICK_RANGE_FILTER: "quickRangeFilterModal",
  ASSIGN_AGENTS_MODAL: "asSignAgentModal",
  UNASSIGN_AGENT_MODAL: "unassignAgentModal",
  QUOTA_SUMMARY_MODAL: "quotaSubmissionModal",
  AGENT_ACTION_MODAL: "agentActionModal",
  UNASSIGN_AGENT_ADS_MODAL: "unassignAgentAdsModal",
  PROTOOL_LEAD_DETAILS: "protoolLeadDetails",
} as const;

/** The business tool's own stack inside its tab. */
export const ProtoolRoutes = {
  DASHBOARD: "protool/dashboard",
  ADS: "protool/ads",
  LEADS: "protool/leads",
  PACKAGES: "protool/packages",
  AGENTS: "protool/agents",
  CREDITS: "protool/credits",
} as const;

/** Top tabs of the chat inbox. */
export const ChatInboxRoutes = {
  INBOX_ALL: "CHAT_INBOX_ALL",
  INBOX_BUYING: "CHAT_INBOX_BUYING",
  INBOX_SELLING: "CHAT_INBOX_SELLING",
} as const;

/** Top tabs of favourites and saved searches. */
export const FavoritesAndSavedSearchesRoutes = {
  FAVOURITES: "FAVOURITES",
  SAVED_SEARCHES: "SAVED_SEARCHES",
} as const;

/** Top tabs of an agent's details. */
export const ProToolAgentDetailsRoutes = {
  CONTENT: "content",
  ADS: "ads",
  QUOTA: "quota",
  CREDIT: "credit",
} as const;

/** Top tabs of an ad's photo grid. */
export const PhotoAndVideosRoutes = {
  PHOTOS: "PHOTOS",
  VIDEOS: "VIDEOS",
} as const;

/** Top tabs of my orders. */
export const OrdersRoutes = {
  ACTIVE: "active",
  EXPIRED: "expired",
  SCHEDULED: "SCHEDULED",
} as const;

/** Sections of selling orders. */
export const SellingOrdersRoutes = {
  ACTIVE: "ACTIVE",
  ARCHIVED: "ARCHIVED",
} as const;

/** Every other screen of the root stack. */
export const MainRoutes = {
  // Root, start-up and status screens.
  TAB: "tab",
  LOADING_SCREEN: "loadingScreen",
  NO_INTERNET: "noInternet",
  FAILED_STARTUP: "failedStartup",
  FORCE_UPDATE: "forceUpdate",
  MAINTENANCE: "maintenance",
  CAPTCHA: "captcha",
  CHOOSE_YOUR_LOCATION: "chooseYourLocation",
  LANGUAGE_SWITCHER: "languageSwitcher",
  WEB_VIEW: "webView",
  // Login and sign-up.
  LOGIN: "login",
  LOGIN_WITH_USERNAME: "loginWithUsername",
  WEBVIEW_LOGIN: "webViewLogin",
  CREATE_INITIAL_PASSWORD: "createInitialPassword",
  CREATE_PASSWORD: "createPassword",
  CODE_VERIFICATION: "codeVerification",
  FORGOT_PASSWORD: "forgotPassword",
  REGISTER: "register",
  REGISTER_WITH_SOCIAL_IDENTITY: "registerWithSocialIdentity",
  REGISTER_WITH_USERNAME: "registerWithUsername",
  COMPLETE_REGISTER: "completeRegister",
  ALREADY_EXISTING_ACCOUNT: "alreadyExistingAccount",
  LOCAL_SAVED_ACCOUNTS: "localSavedAccounts",
  LINK_SOCIAL_ACCOUNT: "linkSocialAccount",
  // Browsing, search and filters.
  CATEGORIES: "categories",
  SEARCH_SCREEN: "searchScreen",
  QUICK_FILTERS: "quickFilters",
  FILTERS_SCREEN: "filtersScreen",
  SORT_SCREEN: "sortScreen",
  LOCATIONS_FILTER: "locationsFilter",
  INITIAL_LOCATIONS_FILTER: "initialLocationsFilter",
  EXPLORE_LOCATIONS_FILTER: "exploreLocationsFilter",
  QUICK_LOCATIONS_FILTER: "quickLocationsFilter",
  SINGLE_SELECTION_LIST_SCREEN: "singleSelectionListScreen",
  AUTOCOMPLETE_LIST_SCREEN: "autocompleteListScreen",
  FACETED_CHOICES_SCREEN: "facetedChoicesScreen",
  MAKE_MODEL_QUICK_FILTER: "makeModelQuickFilter",
  CALENDAR_FILTER_SCREEN: "calendarFilterScreen",
  REMARKETING_SCREEN: "remarketingScreen",
  CUSTOM_SEARCHED_ADS: "customSearchedAds",
  // Ad pages and profiles.
  AD_DETAILS_SEARCH: "adDetailsSearch",
  AD_DETAILS_DEEPLINKING: "adDetails",
  AD_DETAILS_OWNER_VIEW: "adDetailsOwnerView",
  PREVIEW_AD: "previewAd",
  GRID_GALLERY_SCREEN: "gridGalleryScreen",
  MAP: "map",
  SELLER_PROFILE: "sellerProfile",
  SELLER_PROFILE_DEEPLINK: "sellerProfileDeepLink",
  AGENCY_PROFILE: "agencyProfile",
  AGENCY_PROFILE_DEEPLINK: "agencyProfileDeepLink",
  AGENCY_PROFILE_FILTERS: "agencyProfileFilters",
  // Chat, notifications and support.
  CHAT_ROOM: "chatRoom",
  SHARE_LOCATION: "shareLocation",
  NOTIFICATION_CENTER: "notificationCenter",
  HELP_AND_SUPPORT: "helpAndSupport",
  LIVE_CHAT_SUPPORT: "liveChatSupport",
  // Account and settings.
  SETTINGS: "settings",
  USER_PREFERENCES: "userPreferences",
  PRIVACY_SETTINGS: "privacySettings",
  NOTIFICATIONS_SETTINGS: "notificationsSettings",
  CHANGE_PASSWORD: "changePassword",
  EDIT_PROFILE: "editProfile",
  ACCOUNT_SUSPENSION_SCREEN: "accountSuspensionScreen",
  FAVORITES_AND_SAVED_SEARCHES: "favoritesAndSavedSearches",
  ADDRESSES_LIST: "addressesList",
  ADD_ADDRESS_INFORMATION: "addAddressInformation",
  WALLET: "wallet",
  WALLET_INFORMATION: "walletInformation",
  MY_ADS_FILTERS_SCREEN: "myAdsFiltersScreen",
  MARK_AS_SOLD: "markAsSold",
  // Posting and editing ads.
  SELL: "sell",
  CREATE_AD_FORM: "createAdForm",
  EDIT_AD_FORM: "editAdForm",
  EDIT_AD_DEEPLINKING: "editAdDeeplink",
  SELL_DELIVERY_DETAILS: "deliveryDetails",
  SELL_REVIEW_SELLER_DETAILS: "reviewYourDetails",
  POST_AD_LOADING: "postAdLoading",
  POST_AD_ERROR: "postAdError",
  FREE_AD_UNDERTAKING: "freeAdUndertaking",
  FREE_AD_UNDERTAKING_PAYMENT: "freeAdUndertakingPayment",
  FREE_AD_UNDERTAKING_DEEP_LINK: "freeAdUndertakingDeepLink",
  // Packages, payments and billing.
  BILLING_AND_PACKAGES: "billingAndPackages",
  BUY_PACKAGES_DEEP_LINKING: "buyPackagesDeepLinking",
  SELECT_PACKAGES: "selectPackages",
  PACKAGES_EXAMPLE: "packagesExample",
  BUY_LIMIT_PACKAGES: "buyLimitPackages",
  APPLY_LIMIT_PACKAGES: "applyLimitPackages",
  APPLY_PACKAGES_AFTER_BUY: "applyPackagesAfterBuy",
  SELL_SUCCESS_BUY_PACKAGES: "sellSuccessBuyPackages",
  SELL_SUCCESS_APPLY_PACKAGES: "sellSuccessApplyPackages",
  AD_BUY_PACKAGES: "adBuyPackages",
  AD_APPLY_PACKAGES: "adApplyPackages",
  APPLY_PACKAGE_ERROR: "applyPackageError",
  RESTRICTED_BUY_PACKAGES: "restrictedBuyPackages",
  AD_PACKAGE_CONSUMPTION_SCREEN: "adPackageConsumptionScreen",
  AD_PACKAGES_DEEPLINKING_SCREEN: "adPackagesDeepLinkingScreen",
  PAYMENT_SELECTION: "paymentSelection",
  PAYMENT_SUCCESS: "paymentSuccess",
  PAYMENTS: "payments",
  MY_ORDERS: "myOrders",
  INVOICES: "invoices",
  INVOICE_DETAILS: "invoiceDetails",
  BILLING_INFORMATION: "billingInformation",
  // Delivery.
  DELIVERY_ORDERS: "delivery_orders",
  SELLING_DELIVERY_ORDERS_LIST: "sellingDeliveryOrdersList",
  BUYING_DELIVERY_ORDERS_LIST: "buyingDeliveryOrdersList",
  SELLING_DELIVERY_ORDER_DETAILS: "sellingDeliveryOrderDetails",
  BUY_WITH_DELIVERY: "buyWithDelivery",
  CONFIRM_DELIVERY: "confirmDeliveryScreen",
  SUCCESS_DELIVERY_REQUEST: "successDeliveryRequest",
  // Identity verification.
  USER_VERIFICATION_CONFIRM_PHONE: "userVerificationConfirmPhone",
  USER_VERIFICATION_VERIFY_PHONE: "userVerificationVerifyPhone",
  USER_VERIFICATION_OTP: "userVerificationOTP",
  USER_VERIFICATION_EDIT_PHONE: "userVerificationEditPhone",
  USER_VERIFICATION_SCAN_DOCUMENTS: "userVerificationScanDocuments",
  USER_VERIFICATION_PREVIEW_DOCUMENTS: "userVerificationPreviewDocuments",
  USER_VERIFICATION_CAPTURE_DOCUMENT_IMAGE: "userVerificationCaptureDocument",
  USER_VERIFICATION_SELFIE_EXAMPLE_SCREEN: "userVerificationSelfieExample",
  USER_VERIFICATION_CAPTURE_FACE_IMAGE: "userVerificationCaptureFaceImage",
  USER_VERIFICATION_PREVIEW_FACE_IMAGE: "userVerificationPreviewFaceImage",
  USER_VERIFICATION_PROFILE_DETAILS: "userVerificationProfileDetails",
  USER_VERIFICATION_DEEPLINK: "userVerificationDeeplink",
  // Business tool outside its tab.
  PROTOOL_AD_DETAILS: "protoolAdDetails",
  PROTOOL_AD_FILTERS: "proToolAdFilters",
  PROTOOL_AGENT_DETAILS: "proToolAdAgentDetails",
  PROTOOL_INVITE_AGENT: "proToolInviteAgent",
  PROTOOL_LEAD_FILTERS: "proToolLeadFilters",
  PROTOOL_UPDATE_CREDITS: "proToolUpdateCredits",
  CREDITS_CONSUMPTION: "creditsConsumption",
  // Verticals.
  PROPERTY_VERTICAL_HOME: "propertyVerticalHome",
  SELL_VEHICLE_VERTICAL: "sellVehicleVertical",
  KIVO_PROPERTIES_VERTICAL: "KIVOPROPERTIES/PropertiesLandingScreen",
  KIVO_MOTORS_VERTICAL: "KIVOMOTORS/BOTTOMTABS",
  KIVO_MOTORS_USED: "KIVOMOTORS/Used",
  KIVO_MOTORS_NEW: "KIVOMOTORS/New",
  KIVO_MOTORS_BOOK_INSPECTION: "KIVOMOTORS/BookInspection",
  KIVO_MOTORS_CAR_COMPARISON: "CarComparison",
  KIVO_MOTORS_REVIEWS: "KIVOMOTORS/CarReviewsLanding",
  KIVO_MOTORS_AUCTION_SHEET: "KIVOMOTORS/CarAuctionSheetVerification",
  KIVO_MOTORS_CAR_INSURANCE_LANDING: "KIVOMOTORS/CarInsuranceLanding",
  KIVO_MOTORS_CAR_FINANCE_LANDING: "KIVOMOTORS/CarFinanceLanding",
  KIVO_MOTORS_CAR_TYRE_LANDING: "KIVOMOTORS/CarsTyresLandingScreen",
  KIVO_MOTORS_MOTORS_BATTERY_LANDING: "KIVOMOTORS/BatteryLandingScreen",
  KIVO_MOTORS_MOTORS_OIL_LANDING: "KIVOMOTORS/OilLandingScreen",
} as const;

/**
 * Union of the values and not of the keys: "placeholderSell" belongs to it, "PLACEHOLDER_SELL"
 * does not. It is derived from the object, so a tab added there joins the type by itself. This
 * rests on the "as const" there: without it the values would widen to string and a misspelt name
 * would pass the compiler.
 */
export type MainTabRoute = (typeof MainTabRoutes)[keyof typeof MainTabRoutes];
/**
 * Derived in the same way, so a renamed value changes the type at once. Key and value need not
 * resemble each other: ASSIGN_AGENTS_MODAL is "asSignAgentModal" and QUOTA_SUMMARY_MODAL is
 * "quotaSubmissionModal". Go through the constant and do not work out the string from the key.
 */
export type ModalRoute = (typeof ModalRoutes)[keyof typeof ModalRoutes];
/**
 * Covers the screens inside the tab, whose values carry the "protool/" prefix. The tab itself,
 * "protool", belongs to the tab routes, and the lead details to the modals. All values of this
 * object are spread into the protected list below, so a screen added here needs a signed-in user
 * without further work. Tabs, modals and root screens must be entered there one by one. The lists
 * below are typed as plain strings, so the compiler does not point out a route that was left out.
 */
export type ProtoolRoute = (typeof ProtoolRoutes)[keyof typeof ProtoolRoutes];

/** Need a signed-in user. */
export const ProtectedRoutes: readonly string[] = [
  MainTabRoutes.MY_ADS,
  MainTabRoutes.CHAT_INBOX,
  MainRoutes.NOTIFICATION_CENTER,
  MainRoutes.BILLING_AND_PACKAGES,
  MainRoutes.EDIT_AD_FORM,
  MainRoutes.EDIT_AD_DEEPLINKING,
  MainRoutes.PRIVACY_SETTINGS,
  MainRoutes.FREE_AD_UNDERTAKING_DEEP_LINK,
  MainRoutes.NOTIFICATIONS_SETTINGS,
  MainRoutes.CHANGE_PASSWORD,
  MainRoutes.BUY_PACKAGES_DEEP_LINKING,
  MainRoutes.SELECT_PACKAGES,
  MainRoutes.MY_ORDERS,
  MainRoutes.DELIVERY_ORDERS,
  MainRoutes.SELLING_DELIVERY_ORDERS_LIST,
  MainRoutes.BUYING_DELIVERY_ORDERS_LIST,
  MainRoutes.PAYMENTS,
  MainRoutes.INVOICES,
  MainRoutes.BILLING_INFORMATION,
  MainRoutes.INVOICE_DETAILS,
  MainRoutes.EDIT_PROFILE,
  MainRoutes.SELL,
  MainRoutes.CHAT_ROOM,
  MainRoutes.APPLY_PACKAGES_AFTER_BUY,
  MainRoutes.AD_BUY_PACKAGES,
  MainRoutes.BUY_LIMIT_PACKAGES,
  MainRoutes.FAVORITES_AND_SAVED_SEARCHES,
  FavoritesAndSavedSearchesRoutes.FAVOURITES,
  FavoritesAndSavedSearchesRoutes.SAVED_SEARCHES,
  ModalRoutes.REPORT_AD_FORM,
  ModalRoutes.REPORT_USER_FORM,
  ModalRoutes.USER_VERIFICATION_FLOW,
  ModalRoutes.USER_VERIFICATION_SUBMIT,
  MainRoutes.USER_VERIFICATION_CONFIRM_PHONE,
  MainRoutes.USER_VERIFICATION_VERIFY_PHONE,
  MainRoutes.USER_VERIFICATION_OTP,
  MainRoutes.USER_VERIFICATION_EDIT_PHONE,
  MainRoutes.USER_VERIFICATION_SCAN_DOCUMENTS,
  MainRoutes.USER_VERIFICATION_PREVIEW_DOCUMENTS,
  MainRoutes.USER_VERIFICATION_CAPTURE_DOCUMENT_IMAGE,
  MainRoutes.USER_VERIFICATION_CAPTURE_FACE_IMAGE,
  MainRoutes.USER_VERIFICATION_PREVIEW_FACE_IMAGE,
  MainRoutes.USER_VERIFICATION_SELFIE_EXAMPLE_SCREEN,
  MainRoutes.USER_VERIFICATION_PROFILE_DETAILS,
  MainRoutes.USER_VERIFICATION_DEEPLINK,
  MainRoutes.BUY_WITH_DELIVERY,
  MainRoutes.WALLET,
  MainRoutes.WALLET_INFORMATION,
  ...Object.values(ProtoolRoutes),
  MainRoutes.PROTOOL_AD_DETAILS,
  MainRoutes.CREDITS_CONSUMPTION,
  MainRoutes.PROTOOL_UPDATE_CREDITS,
];

/** Closed to a suspended account. */
export const restrictedUserRoutes: readonly string[] = [
  MainRoutes.SELL,
  MainRoutes.BILLING_AND_PACKAGES,
  ModalRoutes.USER_VERIFICATION_FLOW,
];

/** Closed to an agent of the `Dalmeric` business tool. */
export const restrictedDalmericRoutes: readonly string[] = [
  MainRoutes.SELL,
  MainRoutes.EDIT_AD_FORM,
  MainRoutes.EDIT_AD_DEEPLINKING,
  MainRoutes.BILLING_AND_PACKAGES,
  MainRoutes.BUY_PACKAGES_DEEP_LINKING,
  MainRoutes.AD_PACKAGES_DEEPLINKING_SCREEN,
  MainRoutes.BUY_LIMIT_PACKAGES,
  MainRoutes.PAYMENTS,
  MainRoutes.BILLING_INFORMATION,
];

/** Signing in and up, with the start-up screens that can stand in front of it. */
export const loginRoutes: readonly string[] = [
  MainRoutes.LOGIN,
  MainRoutes.LOGIN_WITH_USERNAME,
  MainRoutes.WEBVIEW_LOGIN,
  MainRoutes.CREATE_INITIAL_PASSWORD,
  MainRoutes.CODE_VERIFICATION,
  MainRoutes.LOADING_SCREEN,
  MainRoutes.FORGOT_PASSWORD,
  MainRoutes.REGISTER_WITH_SOCIAL_IDENTITY,
  MainRoutes.REGISTER_WITH_USERNAME,
  MainRoutes.REGISTER,
  MainRoutes.LOCAL_SAVED_ACCOUNTS,
  MainRoutes.COMPLETE_REGISTER,
  MainRoutes.ALREADY_EXISTING_ACCOUNT,
  MainRoutes.NO_INTERNET,
  MainRoutes.FAILED_STARTUP,
];

/** Posting an ad. */
export const sellRoutes: readonly string[] = [
  MainRoutes.SELL,
  MainRoutes.EDIT_AD_FORM,
  MainRoutes.EDIT_AD_DEEPLINKING,
  MainRoutes.CREATE_AD_FORM,
  MainRoutes.FACETED_CHOICES_SCREEN,
  MainRoutes.AUTOCOMPLETE_LIST_SCREEN,
  MainRoutes.CATEGORIES,
  MainRoutes.SELL_DELIVERY_DETAILS,
  MainRoutes.SELL_REVIEW_SELLER_DETAILS,
  MainRoutes.SELECT_PACKAGES,
  MainRoutes.APPLY_PACKAGE_ERROR,
  MainRoutes.AD_BUY_PACKAGES,
  MainRoutes.BUY_LIMIT_PACKAGES,
  MainRoutes.POST_AD_LOADING,
  MainRoutes.POST_AD_ERROR,
  MainRoutes.CODE_VERIFICATION,
  MainRoutes.FREE_AD_UNDERTAKING,
  MainRoutes.FREE_AD_UNDERTAKING_DEEP_LINK,
  MainRoutes.CREDITS_CONSUMPTION,
];

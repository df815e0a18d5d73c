import type { Ad, DeliveryOrderState, SearchParams } from "src/domain";
import type { SearchSettings } from "src/search/engine";
import { MainRoutes, MainTabRoutes, ModalRoutes } from "../constants";
import type { ParamsOf, RouteName } from "../types";
import { useOpener } from "./useOpener";

const asGiven = <Name extends RouteName>(params: ParamsOf<Name>) => params;
const withOrder = (orderExternalID: string) => ({ orderExternalID });
const withAd = (ad: Ad) => ({ ad });
const withProvider = (provider: ParamsOf<typeof MainRoutes.LINK_SOCIAL_ACCOUNT>["provider"]) => ({
  provider,
});

// Account and settings.
export const useNavigateToSettings = () => useOpener(MainRoutes.SETTINGS);
export const useNavigateToHelpAndSupport = () => useOpener(MainRoutes.HELP_AND_SUPPORT);
export const useNavigateToLiveChatSupport = () => useOpener(MainRoutes.LIVE_CHAT_SUPPORT);
export const useNavigateToLanguageSwitcher = () => useOpener(MainRoutes.LANGUAGE_SWITCHER);
export const useNavigateToPrivacySettings = () => useOpener(MainRoutes.PRIVACY_SETTINGS);
export const useNavigateToNotificationsSettings = () => useOpener(MainRoutes.NOTIFICATIONS_SETTINGS);
export const useNavigateToUserPreferences = () => useOpener(MainRoutes.USER_PREFERENCES);
export const useNavigateToChangePassword = () => useOpener(MainRoutes.CHANGE_PASSWORD);
export const useNavigateToCreatePassword = () => useOpener(MainRoutes.CREATE_PASSWORD);
export const useNavigateToEditProfile = () => useOpener(MainRoutes.EDIT_PROFILE);
export const useNavigateToAddressesList = () => useOpener(MainRoutes.ADDRESSES_LIST);
export const useNavigateToFavoritesAndSavedSearches = () =>
  useOpener(MainRoutes.FAVORITES_AND_SAVED_SEARCHES);
export const useNavigateToLinkSocialAccount = () => useOpener(MainRoutes.LINK_SOCIAL_ACCOUNT, withProvider);
export const useNavigateToUnlinkAccountWipeDataModal = () =>
  useOpener(ModalRoutes.UNLINK_ACCOUNT_WIPE_DATA, withProvider);
export const useNavigateToVerificationFlowModal = () =>
  useOpener(ModalRoutes.USER_VERIFICATION_FLOW, () => ({}));
export const useOpenEditProfilePictureModal = () => useOpener(ModalRoutes.EDIT_PROFILE_PICTURE);
export const useNavigateToActivateNotificationsModal = () => useOpener(ModalRoutes.ACTIVATE_NOTIFICATIONS);

// Packages, payments and delivery.
export const useNavigateToBillingAndPackages = () => useOpener(MainRoutes.BILLING_AND_PACKAGES);
export const useNavigateToPackagesExample = () => useOpener(MainRoutes.PACKAGES_EXAMPLE);
export const useNavigateToMyOrders = () => useOpener(MainRoutes.MY_ORDERS);
export const useNavigateToPayments = () => useOpener(MainRoutes.PAYMENTS);
export const useNavigateToPaymentSelection = () => useOpener(MainRoutes.PAYMENT_SELECTION, withOrder);
export const useNavigateToInvoices = () => useOpener(MainRoutes.INVOICES);
export const useNavigateToInvoiceDetails = () =>
  useOpener(
    MainRoutes.INVOICE_DETAILS,
    (invoice: ParamsOf<typeof MainRoutes.INVOICE_DETAILS>["invoice"]) => ({ invoice }),
  );
export const useNavigateToBillingInformation = () => useOpener(MainRoutes.BILLING_INFORMATION);
export const useNavigateToDeliveryOrders = () => useOpener(MainRoutes.DELIVERY_ORDERS);
export const useNavigateToSellingDeliveryOrdersList = () =>
  useOpener(MainRoutes.SELLING_DELIVERY_ORDERS_LIST);
export const useNavigateToBuyingDeliveryDeliveryOffersList = () =>
  useOpener(MainRoutes.BUYING_DELIVERY_ORDERS_LIST);
export const useNavigateToSellingDeliveryOrders = () =>
  useOpener(
    MainRoutes.SELLING_DELIVERY_ORDER_DETAILS,
    (adTitle: string, adExternalID: string, adStatus: DeliveryOrderState) => ({
      adTitle,
      adExternalID,
      adStatus,
    }),
  );

// Searching.
export const useNavigateToInitialLocations = () => useOpener(MainRoutes.INITIAL_LOCATIONS_FILTER);
export const useNavigateToQuickFilters = () => useOpener(MainRoutes.QUICK_FILTERS);
export const useNavigateToFilters = () => useOpener(MainRoutes.FILTERS_SCREEN);
export const useNavigateToSortScreen = () => useOpener(MainRoutes.SORT_SCREEN);
export const useNavigateToAutocompleteScreen = () =>
  useOpener(MainRoutes.AUTOCOMPLETE_LIST_SCREEN, asGiven<typeof MainRoutes.AUTOCOMPLETE_LIST_SCREEN>);
export const useNavigateToSingleSelectionList = () =>
  useOpener(MainRoutes.SINGLE_SELECTION_LIST_SCREEN, asGiven<typeof MainRoutes.SINGLE_SELECTION_LIST_SCREEN>);
export const useNavigateToCustomSearchedAds = () =>
  useOpener(
    MainRoutes.CUSTOM_SEARCHED_ADS,
    (searchParams: SearchParams, options?: SearchSettings, title?: string) => ({
      searchParams,
      options,
      title,
    }),
  );

// Ads, sellers and chats.
export const useNavigateToPreviewAd = () => useOpener(MainRoutes.PREVIEW_AD, withAd);
export const useNavigateToMarkAsSold = () => useOpener(MainRoutes.MARK_AS_SOLD, withAd);
export const useNavigateToLearnMoreModal = () => useOpener(ModalRoutes.LEARN_MORE, withAd);
export const useNavigateToRejectOfferModal = () => useOpener(ModalRoutes.REJECT_OFFER);
export const useNavigateToMap = () => useOpener(MainRoutes.MAP, asGiven<typeof MainRoutes.MAP>);
export const useNavigateToChatRoom = () =>
  useOpener(MainRoutes.CHAT_ROOM, (adXID: string, contactXID: string, create?: boolean) => ({
    adXID,
    contactXID,
    create,
  }));
export const useNavigateToShareLocation = () => useOpener(MainRoutes.SHARE_LOCATION);

// Posting.
export const useNavigateToEditAd = () => useOpener(MainRoutes.EDIT_AD_FORM);
export const useNavigateToReviewSellerDetails = () => useOpener(MainRoutes.SELL_REVIEW_SELLER_DETAILS);

// Tabs.
export const useNavigateToExploreTab = () => useOpener(MainTabRoutes.EXPLORE);
export const useNavigateToMyAdsTab = () =>
  useOpener(MainRoutes.TAB, () => ({
    screen: MainTabRoutes.MY_ADS,
  }));

// What these open is known when the component renders.
export const useNavigateToSystemSettingsModal = (title: string, description: string) =>
  useOpener(ModalRoutes.SYSTEM_SETTINGS_MODAL, () => ({ title, description }));

export const useNavigateToCreateAdForm = (categoryID: number) =>
  useOpener(MainRoutes.CREATE_AD_FORM, () => ({ categoryID }));

export const useNavigateToLocationFilters = (params: ParamsOf<typeof MainRoutes.LOCATIONS_FILTER>) =>
  useOpener(MainRoutes.LOCATIONS_FILTER, () => params);

import type { Saga } from "redux-saga";
import { billingInformationSaga, invoicesSaga } from "src/account/billing/sagas";
import { userSagaRoot } from "src/account/linkedAccounts/sagas";
import { editProfileSaga } from "src/account/profile";
import { reportUserSaga } from "src/account/reportUser";
import { userRolesSaga } from "src/account/roles";
import { userSettingsSaga } from "src/account/userSettings";
import { adContactInfoSaga, contactActionsSaga } from "src/ad/contact/sagas";
import { favoritesSaga } from "src/ad/favorites/sagas";
import { localHiddenAdsSagas } from "src/ad/hidden/sagas";
import { adMetricsSaga } from "src/ad/metrics/sagas";
import { agencyProfileSaga, sellerProfileFiltersSagas, sellerProfileSaga } from "src/ad/profiles/sagas";
import { adSaga } from "src/ad/record/sagas";
import { relatedAdsSaga } from "src/ad/related/sagas";
import { reportAdSaga } from "src/ad/report/sagas";
import { shareAdSaga } from "src/ad/share/sagas";
import { remoteConfigSaga, tolvikSaga } from "src/api";
import { categoriesSaga, categoryFieldsSaga } from "src/categories";
import { refineCategorySagas } from "src/categories/refine/sagas";
import { chatSaga } from "src/chat/sagas";
import { internetSaga } from "src/connectivity";
import { addressesSaga } from "src/delivery/addresses";
import { activeBuyerDeliveryOrdersSaga, archivedBuyerDeliveryOrdersSaga } from "src/delivery/buying";
import { deliveryConstraintsSaga } from "src/delivery/constraints";
import { offerActionsSaga } from "src/delivery/orderActions";
import {
  activeSellingDeliveryOrdersSaga,
  archivedSellingDeliveryOrdersSaga,
  sellingDeliveryOrdersDetailsSaga,
} from "src/delivery/selling";
import { interstitialSaga } from "src/dfp/interstitial/sagas";
import { feedSagas, propertyVerticalDrafFiltersSaga, widgetBannerSaga } from "src/explore";
import { filtersSagas } from "src/filters/state";
import {
  defaultLocationSagas,
  locationServiceSaga,
  popularLocationsSagas,
  promotedLocationsSagas,
  recentLocationsSagas,
} from "src/locations";
import { locationSearchSagas } from "src/locations/refine/sagas";
import { closeLoginSaga, localSavedAccountsSaga, sessionSaga, verificationCodeSaga } from "src/login";
import {
  adModerationDeatilsSaga,
  buyerUsersSaga,
  closeAdSaga,
  myAdsFiltersSagas,
  myAdsSaga,
} from "src/myads/sagas";
import { navigationSaga } from "src/navigation";
import { notificationsSaga, registerDeviceSaga } from "src/notifications";
import { ordersSaga } from "src/packages/application";
import { paymentSaga } from "src/packages/cart";
import { packageConsumptionSaga } from "src/packages/consumption";
import { exchangeRateSaga } from "src/packages/currency";
import { packageOffersSaga } from "src/packages/offers";
import { paymentsSaga } from "src/packages/payments";
import { walletSaga } from "src/packages/wallet";
import { adLimitsSaga } from "src/posting/limits/sagas";
import { draftAdSaga } from "src/posting/sagas";
import { proToolAdsFiltersSaga } from "src/protool/ads/filters/sagas";
import { proToolAdsSaga } from "src/protool/ads/sagas";
import { proToolAgentAdsSaga } from "src/protool/agents/ads/sagas";
import { agentQuotaSagas } from "src/protool/agents/quota/sagas";
import { agencyAgentsSagas, proToolAgentsFiltersSaga } from "src/protool/agents/sagas";
import { creditConsumptionSagas } from "src/protool/consumption/sagas";
import { creditsSaga } from "src/protool/creditCosts/sagas";
import { creditInfoSagas } from "src/protool/credits/sagas";
import { featuredBusinessSaga } from "src/protool/featuredBusiness/sagas";
import { leadsSaga, proToolLeadsFiltersSaga } from "src/protool/leads/sagas";
import { userAgenciesSaga } from "src/protool/userAgencies";
import { inAppReviewSaga } from "src/review";
import { draftFiltersSagas, searchSaga } from "src/search";
import { popularSearchesSaga } from "src/search/popular/resource";
import { lastSearchSaga } from "src/search/recent/sagas";
import { savedSearchesSaga } from "src/search/saved/sagas";
import { sortOptionSagas } from "src/search/sort/sagas";
import { userPreferencesSaga } from "src/theme";
import { leadTrackingSagas, sessionTrackingMonitorSaga, trackingSagas } from "src/tracking";
import { userVerificationSagas } from "src/verification/sagas";
import { startupSaga } from "../startup/startupSaga";

/** Started in this order, each as a task of its own, for the life of the app. */
export const rootSagas: readonly Saga[] = [
  tolvikSaga,
  sessionTrackingMonitorSaga,
  categoriesSaga,
  widgetBannerSaga,
  notificationsSaga,
  billingInformationSaga,
  ordersSaga,
  invoicesSaga,
  categoryFieldsSaga,
  sellerProfileSaga,
  editProfileSaga,
  verificationCodeSaga,
  sessionSaga,
  draftAdSaga,
  remoteConfigSaga,
  adSaga,
  lastSearchSaga,
  myAdsSaga,
  closeAdSaga,
  packageOffersSaga,
  reportAdSaga,
  reportUserSaga,
  favoritesSaga,
  buyerUsersSaga,
  paymentSaga,
  registerDeviceSaga,
  adLimitsSaga,
  userSettingsSaga,
  leadTrackingSagas,
  trackingSagas,
  adMetricsSaga,
  searchSaga,
  filtersSagas,
  userSagaRoot,
  popularLocationsSagas,
  defaultLocationSagas,
  adContactInfoSaga,
  addressesSaga,
  deliveryConstraintsSaga,
  inAppReviewSaga,
  internetSaga,
  exchangeRateSaga,
  closeLoginSaga,
  relatedAdsSaga,
  navigationSaga,
  contactActionsSaga,
  locationSearchSagas,
  recentLocationsSagas,
  shareAdSaga,
  refineCategorySagas,
  locationServiceSaga,
  sortOptionSagas,
  popularSearchesSaga,
  adModerationDeatilsSaga,
  savedSearchesSaga,
  draftFiltersSagas,
  localSavedAccountsSaga,
  packageConsumptionSaga,
  localHiddenAdsSagas,
  userPreferencesSaga,
  myAdsFiltersSagas,
  interstitialSaga,
  promotedLocationsSagas,
  userVerificationSagas,
  chatSaga,
  sellerProfileFiltersSagas,
  propertyVerticalDrafFiltersSaga,
  userAgenciesSaga,
  feedSagas,
  proToolAdsSaga,
  agencyAgentsSagas,
  proToolAdsFiltersSaga,
  proToolAgentsFiltersSaga,
  proToolAgentAdsSaga,
  leadsSaga,
  agentQuotaSagas,
  proToolLeadsFiltersSaga,
  creditsSaga,
  creditInfoSagas,
  creditConsumptionSagas,
];

/** Started after the root sagas. Start-up comes last, so that every watcher listens before it dispatches anything. */
export const editionSagas: readonly Saga[] = [
  paymentsSaga,
  featuredBusinessSaga,
  walletSaga,
  agencyProfileSaga,
  activeSellingDeliveryOrdersSaga,
  archivedSellingDeliveryOrdersSaga,
  sellingDeliveryOrdersDetailsSaga,
  activeBuyerDeliveryOrdersSaga,
  archivedBuyerDeliveryOrdersSaga,
  offerActionsSaga,
  userRolesSaga,
  startupSaga,
];

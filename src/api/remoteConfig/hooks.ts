import { useReduxSnapshot, useSelector } from "src/core";
import * as selectors from "./selectors";

export const useAcceptOnlyMobilePhones = () => useSelector(selectors.selectAcceptOnlyMobilePhones);
export const useRequireCaptcha = () => useSelector(selectors.selectRequireCaptcha);
export const useCaptchaType = () => useSelector(selectors.selectCaptchaType);
export const useCaptchaSiteKey = () => useSelector(selectors.selectCaptchaSiteKey);
export const useOTPOption = () => useSelector(selectors.selectOTPOption);
export const useDisableInternationalNumbers = () => !useSelector(selectors.selectEnableInternationalNumbers);
export const useEnableLinkSocialAccount = () => useSelector(selectors.selectEnableLinkSocialAccount);
export const useShouldHideWallet = () => useSelector(selectors.selectShouldHideWallet);
/** Settled before any screen opens, so it does not follow the store. */
export const useVerticalCategoriesSlugs = () => useReduxSnapshot(selectors.selectVerticalCategoriesSlugs);
export const useHCaptchaSiteKey = () => useSelector(selectors.selectHCaptchaSiteKey);
export const useEnableSavedSearches = () => useSelector(selectors.selectEnableSavedSearches);
export const useEnableSearchAdsCount = () => useSelector(selectors.selectEnableSearchAdsCount);
export const useEnableHomeBanners = () => useSelector(selectors.selectEnableHomeBanners);
export const useEnableAutomaticRadiusSlots = () => useSelector(selectors.selectEnableAutomaticRadiusSlots);
export const useIsVerificationSortingEnabled = () =>
  useSelector(selectors.selectIsVerificationSortingEnabled);
export const useShouldShowUpdateBanner = () => useSelector(selectors.selectShouldShowUpdateBanner);

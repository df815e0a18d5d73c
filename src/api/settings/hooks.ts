import { useContext } from "react";
import {
  EMPTY_ARRAY,
  EMPTY_OBJECT,
  FormFieldConstraint,
  type Language,
  useI18n,
  useLanguage,
} from "src/core";
import type { RenderingConditions, SocialIdentityProvider } from "src/domain";
import { AppSettingsContext } from "./AppSettingsProvider";
import { getAuthRedirectURL } from "./authRedirectURL";
import { defaultSettings } from "./defaultSettings";
import type { AppSettings, LanguageMap, PromotedSection } from "./types";

const useSettings = () => useContext(AppSettingsContext).settings;

/** The edition's value, else the default. */
function useSetting<Field extends keyof AppSettings>(field: Field): AppSettings[Field] {
  return useSettings()[field] ?? defaultSettings[field];
}

function useAddress(map: LanguageMap | undefined): string | undefined {
  return map?.[useLanguage() as Language];
}

export const useExtraPriceFieldName = () => useSetting("extraPriceFieldName");
export const usePackageAvailabilityDays = () => useSetting("packageAvailabilityDays");
export const useAllowDeliveryFromAnyLocation = () => useSetting("allowDeliveryFromAnyLocation");
export const useEnableEditProfilePicture = () => useSetting("enableEditProfilePicture");
export const usePopularLocationsCount = () => useSetting("popularLocationsCount");
export const useCategoryImageMapping = () => useSetting("categoryImageMapping");
export const useDefaultSortOption = () => useSetting("defaultSortOption");
export const useHmsAdUnitIDs = () => useSetting("hmsAdUnitIDs");
export const useIsDeliveryEnabled = () => useSetting("isDeliveryEnabled");
export const useEnableMyAdsSearchByAdID = () => useSetting("enableMyAdsSearchByAdID");
export const useCTAButtonsConfig = () => useSetting("ctaButtonsConfig");
export const useAgencyCTAButtonsConfig = () => useSetting("agencyCTAButtonsConfig");
export const useCreateSearchLink = () => useSetting("createSearchLink");
export const useVerificationExpireType = () => useSetting("verificationExpireType");
export const useEnablePhoneValidationOnPAA = () => useSetting("enablePhoneValidationOnPAA");
export const useVerificationMinAge = () => useSetting("verificationMinAge");
export const useLoginWithPhoneAvailable = () => useSetting("loginWithPhoneAvailable");
export const useShouldShowPartialWalletPayment = () => useSetting("showPartialWalletPayment");
export const useEnableDeliveryProductDimensions = () => useSetting("enableDeliveryProductDimensions");
export const useEnableKmInputWarning = () => useSetting("enableKmInputWarning");
export const useShouldShowRentTag = () => useSetting("showRentTag");
export const usePopularCategoriesHighlightCount = () => useSetting("popularCategoriesHighlightCount");
export const useRadiusFilterDistances = () => useSetting("radiusFilterDistances");
export const useSearchHitsEnhancers = () => useSetting("searchHitsEnhancers");
export const useHitsEnhancers = () => useSetting("hitsEnhancers");
export const useIsFeaturedBadgeVisible = () => Boolean(useSetting("featureBadgeVisible"));
export const useEnableNameInitialAsAvatar = () => Boolean(useSetting("enableNameInitialAsAvatar"));
export const useEnableEliteAds = () => (useSetting("eliteHitsPerPage") ?? 0) > 0;

const useCommercialNumberConstraint = () => useSetting("commercialNumberConstraint");
export const useCommercialNumberRequired = () =>
  useCommercialNumberConstraint() === FormFieldConstraint.REQUIRED;
export const useShouldShowCommercialNumber = () =>
  useCommercialNumberConstraint() !== FormFieldConstraint.NONE;

export function useListLayoutTypes(): AppSettings["listLayoutTypes"] {
  const { listLayoutTypes } = useSettings();
  return listLayoutTypes?.length ? listLayoutTypes : defaultSettings.listLayoutTypes;
}
export const useDefaultListLayoutType = () => useListLayoutTypes()[0];

export function useTermsAndConditionsConfig() {
  const language = useLanguage();
  return (
    useSettings().termsAndConditionsConfig?.[language] ?? defaultSettings.termsAndConditionsConfig[language]
  );
}

export function useEnableSubmitCustomerServiceRequest(): boolean {
  const language = useLanguage();
  return Boolean(useSettings().termsAndConditionsConfig?.[language]?.submitRequestLink);
}

export function useRejectedAdHelpLink(): string {
  const ownAddress = useAddress(useSettings().rejectedAdHelpLink);
  const defaultAddress = useAddress(defaultSettings.rejectedAdHelpLink);
  return ownAddress || defaultAddress || "";
}

export function useUserVerificationHelpLink(): string | undefined {
  const terms = useTermsAndConditionsConfig();
  return useAddress(useSettings().userVerificationHelpLink) || terms?.termsAndConditionsLink;
}

export function useDeliveryMoreInfoURL(): string | undefined {
  const { deliveryMoreInfoURL } = useSettings();
  const terms = useTermsAndConditionsConfig();
  const address = useAddress(deliveryMoreInfoURL);
  return deliveryMoreInfoURL ? address : terms?.deliveryTermsLink;
}

export const useContactSalesURL = (): string | null => useAddress(useSettings().contactSalesURL) ?? null;
export const useShouldShowContactSalesOnProfile = (): boolean =>
  useSettings().contactSalesURL?.showOnProfile ?? false;

export const useBlogURL = () => useAddress(useSettings().blogURL);

export function usePostAdRenderingConditions(categorySlug = ""): RenderingConditions {
  return useSetting("postAdRenderingConditions")[categorySlug] ?? EMPTY_OBJECT;
}

export const useDeliveryConfig = () => useSetting("deliveryConfig")(useI18n());
export const useBrandName = () => useSetting("brandName")(useI18n());
export const useFullAppName = () => useSetting("getFullAppName")(useI18n());

export function useWalletTopUpInfoConfig() {
  const i18n = useI18n();
  return useSettings().walletTopUpInfoConfig?.(i18n) ?? null;
}

export const usePromotedSections = (): readonly PromotedSection[] =>
  useSettings().promotedSections ?? EMPTY_ARRAY;

export const useIsSupportChatEnabled = () => useSettings().supportChatConfig?.enabled ?? false;
export const useAuthRedirectURL = (provider?: SocialIdentityProvider) =>
  getAuthRedirectURL(useSettings(), provider);

export const useCreateShareAdLink = () => useSettings().createShareAdLink;
export const useCreateCategoryMessages = () => useSettings().createCategoryMessages;
export const useSupportChatConfig = () => useSettings().supportChatConfig;
export const useBankAccountInfo = () => useSettings().bankAccountInfo;
export const useConvertPriceToAlphabeticalForm = () => useSettings().convertPriceToAlphabeticalForm;

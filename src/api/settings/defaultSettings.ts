import {
  BRANDING,
  EMPTY_ARRAY,
  EMPTY_OBJECT,
  FormFieldConstraint,
  Language,
  ListLayoutType,
  SearchPageSearchType,
} from "src/core";
import { CategorySlug, CategoryUtils, CTAKey, DeliveryProvider, ExpireDateStrategy } from "src/domain";
import { mostRelevantOption, Slots } from "src/search/engine";
import { EventName } from "src/tracking/constants";
import type { AppSettings, CTAButtonConfig } from "./types";

const SOFT = "soft";

const ctaButtonsConfig: readonly CTAButtonConfig[] = [
  { key: CTAKey.WHATSAPP, appearance: SOFT, priorityWithDelivery: 3 },
  { key: CTAKey.CHAT, appearance: SOFT, priorityWithDelivery: 0 },
  { key: CTAKey.SMS, appearance: SOFT, priorityWithDelivery: 2 },
  { key: CTAKey.CALL, appearance: SOFT, priorityWithDelivery: 1 },
  { key: CTAKey.BUY_WITH_DELIVERY, appearance: SOFT, priorityWithDelivery: 4 },
];

const agencyCTAButtonsConfig: readonly CTAButtonConfig[] = [
  { key: CTAKey.WHATSAPP, appearance: SOFT, priorityWithDelivery: 0 },
  { key: CTAKey.CHAT, appearance: SOFT, priorityWithDelivery: 2 },
  { key: CTAKey.CALL, appearance: SOFT, priorityWithDelivery: 1 },
  { key: CTAKey.SMS, appearance: SOFT, priorityWithDelivery: 3 },
  { key: CTAKey.BUY_WITH_DELIVERY, appearance: SOFT, priorityWithDelivery: 4 },
];

const noLinks = { termsAndConditionsLink: "", privacyPolicyLink: "" };
const noAddresses = { [Language.ENGLISH]: "", [Language.ARABIC]: "" };

export const defaultSettings: AppSettings = Object.freeze<AppSettings>({
  extraPriceFieldName: "extraFields.salary_from",
  termsAndConditionsConfig: { [Language.ENGLISH]: noLinks, [Language.ARABIC]: noLinks },
  rejectedAdHelpLink: noAddresses,
  featureBadgeVisible: true,
  listLayoutTypes: [ListLayoutType.HORIZONTAL],
  createShareAdLink: ({ slug, externalID }) => `/item/${slug ?? ""}-iid-${externalID}`,
  // Links to searches and pictures stand above this folder: the edition's record names them.
  createSearchLink: ({ baseURL }) => baseURL,
  categoryImageMapping: EMPTY_OBJECT,
  userVerificationHelpLink: noAddresses,
  disableChooseLocationScreen: false,
  enablePhoneValidationOnPAA: false,
  commercialNumberConstraint: FormFieldConstraint.OPTIONAL,
  enableViewPhoneNumberMessage: false,
  packageAvailabilityDays: 30,
  isDeliveryEnabled: false,
  allowDeliveryFromAnyLocation: false,
  postAdRenderingConditions: {
    [CategorySlug.CARS_FOR_SALE]: {
      mileage: { relatedFieldName: "new_used", defaultFieldValue: "1", hideForValues: ["1"] },
    },
  },
  authRedirectURL: EMPTY_OBJECT,
  radiusFilterDistances: ["0", "5", "10", "15", "30", "50", "75", "100"],
  enableEditProfilePicture: false,
  popularLocationsCount: 5,
  searchHitsEnhancers: EMPTY_ARRAY,
  hitsEnhancers: EMPTY_ARRAY,
  defaultSearchPageType: SearchPageSearchType.DEFAULT,
  defaultSortOption: mostRelevantOption,
  deliveryConfig: (i18n) => ({
    subtitle: i18n._("Sell faster using KIVO Move"),
    summarySentence: i18n._("Our operations team will contact you about the delivery cost."),
    provider: DeliveryProvider.KIVO_DELIVERY,
    addressLine1Placeholder: i18n._("Street, Building"),
    addressLine2Placeholder: i18n._("Floor, Apartment, etc"),
  }),
  hmsAdUnitIDs: { debug: "", home: "", properties: "", cars: "", default: "" },
  brandName: (i18n) => i18n._("KIVO"),
  enableMyAdsSearchByAdID: true,
  facebookEventsProcessor: {
    currency: BRANDING.currency,
    priceFieldName: "ValueToSum",
    getCustomEventNames: ({ category }) => ({
      [EventName.AD_FAVORITE_TOGGLE]: CategoryUtils.isOfType(category, CategorySlug.VEHICLES)
        ? "favorite_toggle"
        : "fb_mobile_add_to_cart",
    }),
  },
  ctaButtonsConfig,
  agencyCTAButtonsConfig,
  enableNameInitialAsAvatar: false,
  getFullAppName: () => "",
  featuredHitsPerPage: 6,
  eliteHitsPerPage: Slots.DISABLED,
  verificationExpireType: ExpireDateStrategy.TIMESTAMP,
  verificationMinAge: 13,
  loginWithPhoneAvailable: true,
  showPartialWalletPayment: false,
  allowedHosts: EMPTY_ARRAY,
  enableDeliveryProductDimensions: false,
  allowOnlyVerifiedForDelivery: false,
  enableKmInputWarning: true,
  showRentTag: true,
  excludeFeaturedAdsFromNormalSlot: true,
  excludeEliteAdsFromNormalSlot: true,
});

import type { EditionSettings, TermsAndConditionsConfig } from "src/api/settings";
import { BRANDING, Language, type Translator } from "src/core";
import { DeliveryProvider } from "src/domain";
import {
  filterDuplicateResultsByUniquePerSlot,
  insertDFPEnhancer,
  insertExpandYourSearchElement,
  insertInitialElementsEnhancer,
  insertInterscrollerEnhancer,
  insertProductSectionHeader,
  setViewTypeEnhancer,
  splitNormalAdsAndFallbackAds,
} from "src/listing/enhancers";
import { createSearchLink } from "src/navigation";
import { trialSettings } from "src/platform/trialSettings";
import { CategoryImageMapping } from "src/vendoro/branding";
import { ALLOWED_HOSTS, KIVO_HOST } from "./allowedHosts";
import { createCategoryMessages } from "./categoryMessages";
import { createShareAdLink } from "./shareAdLink";

const LANGUAGES = [Language.ENGLISH, Language.ARABIC] as const;

function forLanguages<Value>(create: (language: Language) => Value): Record<"en" | "ar", Value> {
  const [english, arabic] = LANGUAGES;
  return { en: create(english), ar: create(arabic) };
}

const helpPage = (language: string, page = "") => `${BRANDING.canonicalUrl}/help/${language}${page}`;

const termsAndConditionsConfig = forLanguages<TermsAndConditionsConfig>((language) => ({
  termsAndConditionsLink: helpPage(language, "/terms-of-use"),
  privacyPolicyLink: helpPage(language, "/privacy-policy"),
  helpCenterLink: helpPage(language),
  submitRequestLink: helpPage(language, "/requests/new"),
  deliveryTermsLink: helpPage(language, "/delivery-terms"),
}));

const brandName = (i18n: Translator) => i18n._("vendoro");

/** The settings of the Lebanese edition; whatever is not here has its default. */
export const editionSettings: EditionSettings = Object.freeze<EditionSettings>({
  extraPriceFieldName: "extraFields.salary_to",
  termsAndConditionsConfig,
  rejectedAdHelpLink: forLanguages((language) => helpPage(language, "/prohibited-ads")),
  createShareAdLink,
  createSearchLink,
  disableChooseLocationScreen: true,
  contactSalesURL: {
    showOnProfile: false,
    ...forLanguages((language) => `${BRANDING.canonicalUrl}/contact-sales/${language}`),
  },
  enablePhoneValidationOnPAA: true,
  authRedirectURL: { huawei: `https://www.${KIVO_HOST}/loginCallback` },
  createCategoryMessages,
  categoryImageMapping: CategoryImageMapping,
  blogURL: { en: `${BRANDING.canonicalUrl}/blog`, ar: `${BRANDING.canonicalUrl}/blog/ar` },
  searchHitsEnhancers: [
    setViewTypeEnhancer,
    insertInitialElementsEnhancer,
    filterDuplicateResultsByUniquePerSlot,
    insertProductSectionHeader,
    insertDFPEnhancer,
    insertInterscrollerEnhancer,
    insertExpandYourSearchElement,
    splitNormalAdsAndFallbackAds,
  ],
  hitsEnhancers: [setViewTypeEnhancer],
  deliveryConfig: (i18n) => ({
    subtitle: i18n._("Deliver your items via our exclusive partner MMO"),
    summarySentence: i18n._("For the shipping fees, please refer to this table Here"),
    provider: DeliveryProvider.MMO,
    deliveryPricingURL: helpPage(i18n.language, "/delivery-prices"),
    addressLine1Placeholder: i18n._("Street, Building"),
    addressLine2Placeholder: i18n._("Floor, Apartment, etc"),
  }),
  deliveryMoreInfoURL: forLanguages((language) => helpPage(language, "/delivery-terms")),
  isDeliveryEnabled: true,
  hmsAdUnitIDs: {
    home: "vendorohome1",
    cars: "vendorocars1",
    properties: "vendoroprop1",
    default: "vendoroads01",
    debug: "vendorotest1",
  },
  getFullAppName: (i18n) => i18n._("vendoro Lebanon"),
  brandName,
  featuredHitsPerPage: 8,
  eliteHitsPerPage: 3,
  enableNameInitialAsAvatar: true,
  promotedSections: [
    {
      locationSlug: "international",
      categoryExternalID: "95",
      displayName: (i18n) => i18n._("International Properties"),
    },
  ],
  userVerificationHelpLink: forLanguages((language) => helpPage(language, "/verify-your-account")),
  verificationMinAge: 18,
  walletTopUpInfoConfig: (i18n) => ({
    title: i18n._("Top up using Cash United, Whish, OMT or BoB"),
    description: i18n._(
      "At any Cash United, Whish, OMT or BoB dealers, request to deposit the desired amount in your {brandName} account identified by your phone number saved in Profile.",
      { brandName: brandName(i18n) },
    ),
    balanceValidity: i18n._("60 days"),
  }),
  showPartialWalletPayment: true,
  allowedHosts: ALLOWED_HOSTS,
  showRentTag: false,
  ...trialSettings,
});

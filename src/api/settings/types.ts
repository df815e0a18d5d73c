import type { ImageSourcePropType } from "react-native";
import type {
  CategoryRefineAction,
  FormFieldConstraint,
  InfoMessageVariant,
  Language,
  ListLayoutType,
  SearchPageSearchType,
  Translator,
} from "src/core";
import type {
  Category,
  CategoryField,
  CTAKey,
  DeliveryProvider,
  ExpireDateStrategy,
  RenderingConditions,
  SearchParams,
  SocialIdentityProvider,
} from "src/domain";
import type { ButtonAppearance } from "src/kit";
import type { HitsEnhancer } from "src/listing/enhancers";
import type { SortOption } from "src/search/engine";

/** Addresses by language code. */
export type LanguageMap = Readonly<Partial<Record<Language, string>>>;

export interface TermsAndConditionsConfig {
  readonly termsAndConditionsLink: string;
  readonly privacyPolicyLink: string;
  readonly helpCenterLink?: string;
  readonly submitRequestLink?: string;
  readonly deliveryTermsLink?: string;
}

export type CreateShareAdLink = (ad: {
  slug?: string | null;
  externalID: string;
  language?: string;
}) => string;

export interface SearchLinkOptions {
  baseURL: string;
  searchParams: SearchParams;
  categoryFields?: readonly CategoryField[];
  defaultSortOption?: SortOption;
  categoryHierarchy?: readonly Category[];
  maxLength?: number;
}
type CreateSearchLink = (options: SearchLinkOptions) => string;

interface DeliveryConfig {
  readonly subtitle: string;
  readonly summarySentence: string;
  readonly provider: DeliveryProvider;
  readonly deliveryPricingURL?: string;
  readonly addressLine1Placeholder: string;
  readonly addressLine2Placeholder: string;
}

export interface CTAButtonConfig {
  readonly key: CTAKey;
  readonly appearance: ButtonAppearance;
  /** The lowest comes first where buying with delivery is offered. */
  readonly priorityWithDelivery: number;
}

export interface FacebookEventsProcessor {
  readonly currency: string;
  readonly priceFieldName: string;
  /** The social service's names for events of the app. */
  getCustomEventNames(subject: { category?: Category | null }): Readonly<Record<string, string>>;
}

export interface CategoryMessage {
  readonly message: string;
  /** The choice during which the message shows. */
  readonly refineAction: CategoryRefineAction;
  readonly variant: InfoMessageVariant;
}

export interface PromotedSection {
  readonly locationSlug: string;
  readonly categoryExternalID: string;
  displayName(i18n: Translator): string;
}

interface WalletTopUpInfo {
  readonly title: string;
  readonly description: string;
  readonly balanceValidity: string;
}

/** What differs between editions, apart from the build's configuration. */
export interface AppSettings {
  readonly extraPriceFieldName: string;
  readonly termsAndConditionsConfig: Readonly<Partial<Record<string, TermsAndConditionsConfig>>>;
  readonly rejectedAdHelpLink: LanguageMap;
  readonly featureBadgeVisible: boolean;
  /** Layouts of result lists; the first is the default. */
  readonly listLayoutTypes: readonly ListLayoutType[];
  /** Gives a path behind the canonical site address. */
  readonly createShareAdLink: CreateShareAdLink;
  readonly createSearchLink: CreateSearchLink;
  readonly userVerificationHelpLink: LanguageMap;
  readonly disableChooseLocationScreen: boolean;
  /** Posting asks to verify a contact number that is not the user's own. */
  readonly enablePhoneValidationOnPAA: boolean;
  readonly commercialNumberConstraint: FormFieldConstraint;
  /** A call or SMS to a seller leaves a message in the chat. */
  readonly enableViewPhoneNumberMessage: boolean;
  readonly packageAvailabilityDays: number;
  readonly isDeliveryEnabled: boolean;
  readonly allowDeliveryFromAnyLocation: boolean;
  /** By category slug, then field attribute. */
  readonly postAdRenderingConditions: Readonly<Partial<Record<string, RenderingConditions>>>;
  readonly authRedirectURL: Readonly<Partial<Record<SocialIdentityProvider, string>>>;
  /** Kilometres. */
  readonly radiusFilterDistances: readonly string[];
  readonly enableEditProfilePicture: boolean;
  readonly popularLocationsCount: number;
  readonly searchHitsEnhancers: readonly HitsEnhancer[];
  readonly hitsEnhancers: readonly HitsEnhancer[];
  readonly defaultSearchPageType: SearchPageSearchType;
  /** From a category's icon name to its picture. */
  readonly categoryImageMapping: Readonly<Partial<Record<string, ImageSourcePropType>>>;
  readonly defaultSortOption: SortOption;
  deliveryConfig(i18n: Translator & { readonly language: string }): DeliveryConfig;
  /** Huawei's display-ad units by kind of page. */
  readonly hmsAdUnitIDs: Readonly<Record<"debug" | "home" | "properties" | "cars" | "default", string>>;
  brandName(i18n: Translator): string;
  readonly enableMyAdsSearchByAdID: boolean;
  readonly facebookEventsProcessor: FacebookEventsProcessor;
  readonly ctaButtonsConfig: readonly CTAButtonConfig[];
  /** For ads of agencies whose agents show their WhatsApp numbers. */
  readonly agencyCTAButtonsConfig: readonly CTAButtonConfig[];
  readonly enableNameInitialAsAvatar: boolean;
  getFullAppName(i18n: Translator): string;
  readonly featuredHitsPerPage: number;
  readonly eliteHitsPerPage: number;
  readonly verificationExpireType: ExpireDateStrategy;
  readonly verificationMinAge: number;
  readonly loginWithPhoneAvailable: boolean;
  readonly showPartialWalletPayment: boolean;
  /** Hosts whose links open inside the app. */
  readonly allowedHosts: readonly string[];
  readonly enableDeliveryProductDimensions: boolean;
  readonly allowOnlyVerifiedForDelivery: boolean;
  readonly enableKmInputWarning: boolean;
  readonly showRentTag: boolean;
  readonly excludeFeaturedAdsFromNormalSlot: boolean;
  readonly excludeEliteAdsFromNormalSlot: boolean;

  readonly contactSalesURL?: LanguageMap & { readonly showOnProfile: boolean };
  /** By category slug. */
  createCategoryMessages?(i18n: Translator): Readonly<Partial<Record<string, CategoryMessage>>>;
  readonly blogURL?: LanguageMap;
  readonly deliveryMoreInfoURL?: LanguageMap;
  readonly promotedSections?: readonly PromotedSection[];
  walletTopUpInfoConfig?(i18n: Translator): WalletTopUpInfo;
  readonly popularCategoriesHighlightCount?: number;
  readonly supportChatConfig?: {
    readonly enabled: boolean;
    readonly key: string;
    readonly department: string;
    /** Where the help desk serves the script of its widget. */
    readonly snippetURL: string;
  };
  /** Spells a price in words. */
  convertPriceToAlphabeticalForm?(value: number, i18n: Translator): string;
  readonly bankAccountInfo?: Readonly<Record<"accountNo" | "IBAN" | "bankName" | "accountTitle", string>>;
}

/** What an edition sets; the rest takes its defaults. */
export type EditionSettings = Partial<AppSettings>;

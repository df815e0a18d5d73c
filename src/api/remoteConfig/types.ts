import type { Resource, ThumbnailSize } from "src/core";
import type { CaptchaType, Location, OTPOptions, SearchParams } from "src/domain";
import type { FuzzySettings } from "src/search/engine";

export interface RemoteConfigCondition {
  /** "android" or "ios". */
  platform: string;
  /** Which versions of the app, as in "app>=10.2"; empty for any. */
  condition?: string | null;
  value?: unknown;
}

interface RemoteConfigField {
  default_value: unknown;
  /** The first one that matches decides. */
  conditions: RemoteConfigCondition[];
}

/** The configuration as the backend sends it: by flag, for every phone and version. */
export type RemoteConfigDocument = Record<string, RemoteConfigField>;

type ConfigurationSection = Readonly<Record<string, unknown>>;

/** Sections that start-up lays over the configuration records of the same names. */
export type RemoteSettings = Partial<
  Record<
    "BRANDING" | "KORDA_API" | "Keycloak" | "PLAUDO_API" | "TOLVIK_API" | "SEARCH_INSTANCE" | "NexilConfigs",
    ConfigurationSection
  >
>;

/** Every flag that the app reads. */
export interface RemoteConfigFlags {
  AcceptOnlyMobilePhones: boolean;
  RequireCaptcha: boolean;
  CaptchaType: CaptchaType;
  CaptchaSiteKey: string;
  VersionRequirements: { minVersion?: string; updateBannerVersion?: string };
  MaintenanceMode: boolean;
  OTPOption: OTPOptions;
  EnableInternationalNumbers: boolean;
  EnableLinkSocialAccount: boolean;
  EnableChatMaintenance: boolean;
  HideKIVOWallet: unknown;
  InAppReviewLimits: Partial<
    Record<
      | "daysSinceInstall"
      | "positiveReviewWaitingDays"
      | "negativeReviewWaitingDays"
      | "noReviewWaitingDays"
      | "adViewCount",
      number
    >
  >;
  ExcludedCategories: readonly string[];
  EnableNotSupportedBanner: boolean;
  VerticalCategoriesSlugs: readonly string[];
  DFPDisplayConfig: { initialIndex?: number; step?: number };
  HCaptchaSiteKey: string;
  EnableSavedSearches: boolean;
  EnableSearchAdsCount: boolean;
  EnableHomeBanners: boolean;
  EnableAutomaticRadiusSlots: boolean;
  /** By category slug. */
  VerticalFeaturedAdsFilters: Readonly<
    Record<
      string,
      {
        agencyExternalID?: string;
        location?: Location;
        price?: NonNullable<SearchParams["extraFields"]>[string];
      }
    >
  >;
  EnableFreeAdUndertaking: boolean;
  FreeAdUndertakingPhone: string;
  RestrictBuyPackagesByPhone: boolean;
  PopularCategoriesExternalIDs: readonly string[];
  NexilTokenExpiresSoonInterval: number;
  NexilTokenExpiredInterval: number;
  EnableBuyBusinessPackages: boolean;
  EnableBTTForFeaturedAds: boolean;
  settings: RemoteSettings;
  EnableVerificationSort: boolean;
  EnableUserVerification: boolean;
  MinDeliveryDays: number;
  EnableFullHomeBannerImage: boolean;
  HomeBannerImageSize: ThumbnailSize;
  WalletTopUpAmount: number;
  EnableCardVariationCars: boolean;
  EnableCardVariationProperties: boolean;
  EnableGalleryOnSearch: boolean;
  EnableVideoGallery: boolean;
  CricketWidgetSponsor: { name: string; logoURL: string; url: string };
  EnableCricketWidget: boolean;
  /** Spelt like a selector by the service. */
  selectCricketWidgetBackgroundURL: string;
  SearchFuzzySettings: FuzzySettings;
  EnableSelfDelivery: boolean;
  EnableProtool: boolean;
}

/** One plain value for each flag, chosen for this phone and version. */
export type RemoteConfig = Readonly<Partial<RemoteConfigFlags>>;

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.REMOTE_CONFIG]: { data: RemoteConfig };
  }
}

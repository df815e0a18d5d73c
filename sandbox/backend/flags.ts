/*
 * Supplies the app's remote configuration. Plain default values are gathered first, values from
 * the "flags" switch are laid over them, and whatever is not yet a whole flag is wrapped into one
 * without conditions. The result is put together on each call, so a changed switch takes effect
 * with the next one.
 */
import type { Desk } from "./desk.ts";

/**
 * The shape in which flags leave this module. The conditions are passed on to the reader; nothing
 * here evaluates them.
 */
interface Flag {
  default_value: unknown;
  conditions: { platform: string; condition?: string; value: unknown }[];
}

const POPULAR = [
  "cars-for-sale",
  "mobile-phones",
  "apartments-villas-for-sale",
  "laptops",
  "home-furniture-decor",
  "jobs",
];

/** The value of every flag that the app reads. */
function values({ catalogue }: Desk): Record<string, unknown> {
  // Flags refer to categories by externalID, while the list above names slugs. The order is kept,
  // and a slug that the catalogue lacks vanishes without an error.
  const externalIDs = POPULAR.flatMap(
    (slug) => catalogue.categories.all.find((category) => category.slug === slug)?.externalID ?? [],
  );
  // Values stand here unwrapped. An object such as SearchFuzzySettings is a value too, since it
  // lacks the two keys that mark a whole flag.
  return {
    AcceptOnlyMobilePhones: true,
    RequireCaptcha: false,
    CaptchaType: "checkbox",
    CaptchaSiteKey: "sandbox-captcha",
    VersionRequirements: { minVersion: "1.0", updateBannerVersion: "1.0" },
    MaintenanceMode: false,
    OTPOption: "SMS_AND_CALL",
    EnableInternationalNumbers: true,
    EnableLinkSocialAccount: true,
    EnableChatMaintenance: false,
    HideKIVOWallet: false,
    InAppReviewLimits: {
      daysSinceInstall: 3,
      positiveReviewWaitingDays: 90,
      negativeReviewWaitingDays: 30,
      noReviewWaitingDays: 14,
      adViewCount: 3,
    },
    ExcludedCategories: [],
    EnableNotSupportedBanner: true,
    VerticalCategoriesSlugs: ["properties"],
    DFPDisplayConfig: { initialIndex: 2, step: 8 },
    HCaptchaSiteKey: "sandbox-challenge",
    EnableSavedSearches: true,
    EnableSearchAdsCount: true,
    EnableHomeBanners: true,
    EnableAutomaticRadiusSlots: false,
    VerticalFeaturedAdsFilters: {},
    EnableFreeAdUndertaking: true,
    FreeAdUndertakingPhone: "+96170999888",
    RestrictBuyPackagesByPhone: false,
    PopularCategoriesExternalIDs: externalIDs,
    NexilTokenExpiresSoonInterval: 120_000,
    NexilTokenExpiredInterval: null,
    EnableBuyBusinessPackages: true,
    EnableBTTForFeaturedAds: true,
    settings: {},
    EnableVerificationSort: true,
    EnableUserVerification: true,
    MinDeliveryDays: 4,
    EnableFullHomeBannerImage: false,
    HomeBannerImageSize: "800x600",
    WalletTopUpAmount: 50,
    EnableCardVariationCars: true,
    EnableCardVariationProperties: true,
    EnableGalleryOnSearch: true,
    EnableVideoGallery: true,
    CricketWidgetSponsor: null,
    EnableCricketWidget: false,
    selectCricketWidgetBackgroundURL: null,
    SearchFuzzySettings: { active: true },
    EnableSelfDelivery: true,
    EnableProtool: true,
  };
}

/**
 * The remote configuration. The switch "flags" lays values over these: PUT /sandbox/switches/flags with
 * {"MaintenanceMode": true}; a whole flag {"default_value", "conditions"} is taken as it is.
 */
export function remoteFlags(desk: Desk): Record<string, Flag> {
  // Read on each call, not when the desk is made, so that switching needs no restart.
  const switched = desk.sandbox.switches.value("flags");
  // The switch comes last and wins by name, and it can add names that have no default. Objects are
  // replaced and not merged: switching InAppReviewLimits to { adViewCount: 1 } loses its other
  // limits. A null switch spreads to nothing.
  const all = { ...values(desk), ...(typeof switched === "object" ? switched : {}) };
  // A switched true comes out as { default_value: true, conditions: [] }.
  return Object.fromEntries(
    Object.entries(all).map(([name, value]) => [
      name,
      isFlag(value) ? value : { default_value: value, conditions: [] },
    ]),
  );
}

/**
 * Both keys are required. An object with default_value alone is taken for a plain value and
 * wrapped once more. Null is ruled out before "in", which would throw on it.
 */
const isFlag = (value: unknown): value is Flag =>
  typeof value === "object" && value !== null && "default_value" in value && "conditions" in value;

/**
 * Gives the default even if the flag has conditions, and undefined for an unknown name. It builds
 * the whole configuration for this one value.
 */
export const flagValue = (desk: Desk, name: string): unknown => remoteFlags(desk)[name]?.default_value;

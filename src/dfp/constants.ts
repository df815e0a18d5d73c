import type { ValueOf } from "src/domain";

export const BannerSize = {
  FLUID: "fluid",
  BANNER: "banner",
  LARGE_BANNER: "largeBanner",
  MEDIUM_RECTANGLE: "mediumRectangle",
  FULL_BANNER: "fullBanner",
  LEADERBOARD: "leaderBoard",
  SMART_BANNER: "smartBanner",
} as const;
export type BannerSize = ValueOf<typeof BannerSize>;

/** Sizes of Huawei's banners. */
export const BannerAdSizes = { B_300_250: "300_250" } as const;

export enum BannerTypes {
  Explore,
  Search,
}

/** The page, as it stands in an ad unit's path. */
export const DFPPageType = { HOME: "home", SEARCH: "lpv", DETAILS: "dpv" } as const;
export type DFPPageType = ValueOf<typeof DFPPageType>;

/** The page, as it stands in the targeting. */
export const DFPTargetingPageType = { HOME: "home", SEARCH: "results", DETAILS: "details" } as const;

/** A banner's place on the ad page. */
export const DFPPosition = { TOP: "top", MIDDLE: "middle", BOTTOM: "bottom" } as const;
export type DFPPosition = ValueOf<typeof DFPPosition>;

/** The layout around a display ad, as the ad server knows it. */
export const DFPVisualisation = { GALLERY: "gallery", LIST: "list", MOSAIC: "mosaic" } as const;
export type DFPVisualisation = ValueOf<typeof DFPVisualisation>;

export const CONTENT_URL_MAX_LENGTH = 512;

export const SET_VISIBLE_AD_INDICES = "DFP_SET_VISIBLE_AD_INDICES";

export const InterstitialStatus = {
  CAN_REQUEST: "CAN_REQUEST",
  LOADING: "LOADING",
  LOADED: "LOADED",
  FAILED: "FAILED",
} as const;
export type InterstitialStatus = ValueOf<typeof InterstitialStatus>;

export const InterstitialActions = {
  REQUEST_AD: "INTERSTITIAL/REQUEST_AD",
  AD_LOADING: "INTERSTITIAL/AD_LOADING",
  AD_LOADED: "INTERSTITIAL/AD_LOADED",
  AD_FAILED_TO_LOAD: "INTERSTITIAL/AD_FAILED_TO_LOAD",
  AD_CLOSED: "INTERSTITIAL/AD_CLOSED",
  DISPLAY_AD: "INTERSTITIAL/DISPLAY_AD",
} as const;

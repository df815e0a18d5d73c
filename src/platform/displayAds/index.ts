/* Browsers and phones share this layer: it asks the ad server itself and draws what it gets. */
export { NO_FILL, openCreative, SIMULATOR_ID } from "./adServer.ts";
export { BannerView } from "./BannerView.tsx";
export { flushBanners } from "./banners.ts";
export { interstitial } from "./interstitial.ts";
export { createNativeAdsManager } from "./nativeAds.ts";
export type * from "./types.ts";

/** Lets the next search have banners of its own. */
export { flushBanners as flushDFPCache } from "src/platform/displayAds";

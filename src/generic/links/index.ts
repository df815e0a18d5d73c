export { type SocialLink, shareSocialLink } from "./shareSocialLink";
export { type MarketApp, useMarketURL } from "./useMarketURL";
export { useOpenContactSalesUrl } from "./useOpenContactSalesUrl";
export { openLink, useOpenLink } from "./useOpenLink";

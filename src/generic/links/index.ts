export { shareSocialLink } from "./shareSocialLink";
export { useMarketURL } from "./useMarketURL";
export { useOpenContactSalesUrl } from "./useOpenContactSalesUrl";
export { openLink, useOpenLink } from "./useOpenLink";

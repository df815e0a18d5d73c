export { KordaAPI } from "./KordaAPI";
export type { AdMetrics, ContactInfo, MyAdsPage, MyAdsRequest } from "./listings";
export type { PackageConsumptionAd, PackageOffersRequest } from "./purchases";
export type { FavoriteRecord } from "./users";

export type { CreditConsumptionRequest } from "./agencies";
export type { PageRequest } from "./client";
export { KordaAPI } from "./KordaAPI";
export type { AdMetrics, CloseAdRequest, ContactInfo, MyAdsPage, MyAdsRequest } from "./listings";
export type { AdPackageConsumption, PackageOffersRequest } from "./purchases";
export type { FavoriteRecord } from "./users";

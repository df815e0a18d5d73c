export * from "./actions";
export { VerifiedSellerBadge } from "./badge";
export { VerificationBanner } from "./banners/VerificationBanner";
export * from "./selectors";

export { VerifiedSellerBadge } from "./VerifiedSellerBadge";

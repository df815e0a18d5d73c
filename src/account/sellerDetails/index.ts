export { ReviewCommunicationSettings } from "./ReviewCommunicationSettings";
export { ReviewPhoneNumber } from "./ReviewPhoneNumber";
export { ReviewSellerName } from "./ReviewSellerName";
export { ShortNumberSection } from "./ShortNumberSection";
export { VerifiedPhoneNumber } from "./VerifiedPhoneNumber";

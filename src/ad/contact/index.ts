export { useAvailableContactAction } from "./availability";
export { CardCTAs } from "./CardCTAs";
export { useAdContactInfo, useAdContactInfoPhone, useFetchAdContactInfo } from "./hooks";
export { openNumber } from "./openNumber";
export { openWhatsapp } from "./openWhatsapp";
export { adContactInfoSaga, contactActionsSaga, fetchAdContactInfo } from "./sagas";

export { useAd, useAdOfPage, useClearAd, useForbiddenAdMessage } from "./hooks";
export { adSaga, fetchAdSaga } from "./sagas";

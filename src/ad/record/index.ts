export { useAd, useClearAd, useForbiddenAdMessage } from "./hooks";
export { adSaga, fetchAdSaga } from "./sagas";

export { useAd, useAdOfPage, useClearAd, useForbiddenAdMessage, useIsAdGone } from "./hooks";
export { adSaga, fetchAdSaga } from "./sagas";

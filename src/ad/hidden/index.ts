export { useLocalHiddenAds } from "./hooks";
export { fetchLocalHiddenAdsForUserSaga, localHiddenAdsSagas } from "./sagas";

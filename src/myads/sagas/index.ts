export { closeAdSaga } from "./close";
export { adModerationDeatilsSaga, buyerUsersSaga, myAdsSaga } from "./fetch";
export { myAdsFiltersSagas } from "./filters";

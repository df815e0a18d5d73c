export { InternetActions } from "./constants";
export { internetSaga, showNoInternetToast } from "./sagas";

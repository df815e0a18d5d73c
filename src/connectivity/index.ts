export { bringsConnection, InternetActions, type InternetTransitionEvent } from "./constants";
export { createNetInfoStateChannel, internetSaga, showNoInternetToast } from "./sagas";

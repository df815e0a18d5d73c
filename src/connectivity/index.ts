export { bringsConnection, InternetActions, InternetTransitionEvent } from "./constants";
export { createNetInfoStateChannel, internetSaga, showNoInternetToast } from "./sagas";

export { TolvikActions } from "./actions";
export { useOnCaptchaCompleted } from "./hooks";
export { tolvikReducer } from "./reducer";
export { tolvikSaga } from "./sagas";
export { selectRequiredTolvikAuthScheme, selectTolvikChallenge } from "./selectors";
export { TolvikAPI } from "./TolvikAPI";
export { TolvikChallengeWebView } from "./TolvikChallengeWebView";

export { TolvikActions } from "./actions";
export { useOnCaptchaCompleted } from "./hooks";
export { type TolvikState, tolvikReducer } from "./reducer";
export { retrySagaOnTolvikError } from "./retrySagaOnTolvikError";
export { tolvikSaga } from "./sagas";
export { selectRequiredTolvikAuthScheme, selectTolvikChallenge } from "./selectors";
export { TolvikAPI } from "./TolvikAPI";

export { ShareAdButton } from "./ShareAdButton";
export { shareAdSaga } from "./sagas";

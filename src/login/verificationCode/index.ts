export { computeOTPChanel } from "./requests";
export { verificationCodeSaga } from "./sagas";
export { validateTargetSaga } from "./validateTarget";

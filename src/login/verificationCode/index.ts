export { CodeInput, type CodeInputProps } from "./CodeInput";
export { listenToSMSCode } from "./listenToSMSCode";
export { computeOTPChanel } from "./requests";
export {
  ResendCodeCTA,
  type ResendCodeCTAProps,
  useResendVerificationCode,
  useSecondsLiteral,
  VerificationOptionView,
  type VerificationOptionViewProps,
} from "./resending";
export { verificationCodeSaga } from "./sagas";
export { useVerificationCode, type VerificationCode } from "./useVerificationCode";
export { VerificationCodeScreenTitle } from "./VerificationCodeScreenTitle";
export { validateTargetSaga } from "./validateTarget";

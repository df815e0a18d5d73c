export { CodeInput, type CodeInputProps } from "./CodeInput";
export { listenToSMSCode } from "./listenToSMSCode";
export {
  ResendCodeCTA,
  type ResendCodeCTAProps,
  useResendVerificationCode,
  useSecondsLiteral,
  VerificationOptionView,
  type VerificationOptionViewProps,
} from "./resending";
export { useVerificationCode, type VerificationCode } from "./useVerificationCode";
export { VerificationCodeScreenTitle } from "./VerificationCodeScreenTitle";

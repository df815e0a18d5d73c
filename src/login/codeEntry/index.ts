export { CodeInput } from "./CodeInput";
export { listenToSMSCode } from "./listenToSMSCode";
export {
  ResendCodeCTA,
  useResendVerificationCode,
  useSecondsLiteral,
  VerificationOptionView,
} from "./resending";
export { useVerificationCode } from "./useVerificationCode";
export { VerificationCodeScreenTitle } from "./VerificationCodeScreenTitle";

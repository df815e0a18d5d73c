export * from "./actions";
export * from "./codeEntry";
export { AuthButton } from "./components/AuthButton";
export { AuthErrorBanner } from "./components/AuthErrorBanner";
export { AuthWebView } from "./components/AuthWebView";
export { CloseLoginButton } from "./components/CloseLoginButton";
export { LoggingOutOverlay } from "./components/LoggingOutOverlay";
export { ForgotPasswordCTA, LoginCTA, RegisterCTA } from "./components/links";
export { TermsAndConditionsCTA } from "./components/TermsAndConditionsCTA";
export * from "./constants";
export { deferUsername, getDeferredUsername } from "./deferredUsername";
export { getCommonErrorText, getGenericSessionErrorMessages, getSendErrorText } from "./errorTexts";
export { showFailureToast } from "./failureToast";
export * from "./firebase";
export {
  useCleanForm,
  useGenericSessionErrorMessages,
  useGenericSessionErrorMessagesForFields,
  useRulesAfterRefusal,
  useSessionFieldsValidation,
} from "./forms";
export * from "./hooks";
export { closeLoginSaga } from "./nextScreen";
export {
  localSavedAccountsReducer,
  localSavedAccountsSaga,
  removeLocalSavedAccount,
  selectHasLocalSavedAccounts,
  selectLocalSavedAccounts,
} from "./rememberedAccounts";
export { restoreSaga, sessionSaga } from "./sagas";
export type * from "./types";
export { useAuthProtectedCallback } from "./useAuthProtectedCallback";
export * from "./verificationCode";

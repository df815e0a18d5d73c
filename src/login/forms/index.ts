export {
  useErrorMessage,
  useGenericSessionErrorMessages,
  useGenericSessionErrorMessagesForFields,
  useRulesAfterRefusal,
  useSessionFieldsValidation,
} from "./sessionErrors";
export { UsernameInput } from "./UsernameInput";
export { useCleanForm } from "./useCleanForm";
export { judgeUnlessRefused, useCredentialsForm, usernameField } from "./useCredentialsForm";
export { useIsFormReady } from "./useIsFormReady";

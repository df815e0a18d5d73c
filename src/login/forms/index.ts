export {
  type FieldMessages,
  useErrorMessage,
  useGenericSessionErrorMessages,
  useGenericSessionErrorMessagesForFields,
  useSessionFieldsValidation,
} from "./sessionErrors";
export { useCleanForm } from "./useCleanForm";
export { UsernameInput, type UsernameInputProps } from "./UsernameInput";
export { useCredentialsForm, usernameField } from "./useCredentialsForm";
export { useIsFormReady } from "./useIsFormReady";

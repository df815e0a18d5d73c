export {
  type FieldMessages,
  useErrorMessage,
  useGenericSessionErrorMessages,
  useGenericSessionErrorMessagesForFields,
  useSessionFieldsValidation,
} from "./sessionErrors";
export { UsernameInput, type UsernameInputProps } from "./UsernameInput";
export { useCleanForm } from "./useCleanForm";
export { useCredentialsForm, usernameField } from "./useCredentialsForm";
export { useIsFormReady } from "./useIsFormReady";

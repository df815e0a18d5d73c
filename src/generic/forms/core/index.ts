export { useChoiceFormField, useMultipleChoiceFormField } from "./useChoiceFormField";
export { type DefaultForm, useDefaultForm } from "./useDefaultForm";
export { useFormField } from "./useFormField";

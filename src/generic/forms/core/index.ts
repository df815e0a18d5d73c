export { takeOver } from "./takeOver";
export { useChoiceFormField, useMultipleChoiceFormField } from "./useChoiceFormField";
export { useDefaultForm } from "./useDefaultForm";
export { useFormField } from "./useFormField";
export { useKeptForm, useKeptValues } from "./useKeptForm";

export { PasswordInput } from "./PasswordInput";
export { PhoneNumberInput, type PhoneNumberInputProps } from "./PhoneNumberInput";
export { TextFormFieldInput, type TextFormFieldInputProps } from "./TextFormFieldInput";

import { TextFormFieldInput, type TextFormFieldInputProps } from "./TextFormFieldInput";
import { useTypedNumber } from "./useTypedNumber";

export interface NumberFormFieldInputProps extends Omit<TextFormFieldInputProps, "value"> {
  value?: string | null;
  onChange: (value: string) => void;
  isWeight?: boolean;
}

/** A number of a form. The form holds it in plain digits, and "NaN" for what is no number, which its rules refuse. */
export function NumberFormFieldInput({
  value,
  onChange,
  onBlur,
  isWeight,
  ...input
}: NumberFormFieldInputProps) {
  const { text, onChangeText, ...typing } = useTypedNumber({
    value: value ? Number(value) : null,
    onChange: (number) => onChange(number === null ? "" : String(number)),
    onBlur,
    isWeight,
  });
  return <TextFormFieldInput {...input} {...typing} value={text} onChange={onChangeText} />;
}

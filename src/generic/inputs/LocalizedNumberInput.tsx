import { useRef } from "react";
import { _, readTypedNumber } from "src/core";
import { Input, type InputProps } from "src/kit";
import { retypeNumber, type Separators } from "./localizedNumbers";
import { useTypedNumber } from "./useTypedNumber";

export interface LocalizedNumberInputProps extends Omit<InputProps, "value" | "onChange" | "onChangeText"> {
  /** Null is an empty field, NaN a text that is no number. */
  value: number | null;
  onChange: (value: number | null) => void;
  allowDecimals?: boolean;
  /** Group thousands while a person types. */
  separators?: Separators;
}

/** A number outside a form. It says itself what it can't read. */
export function LocalizedNumberInput({
  value,
  onChange,
  onBlur,
  allowDecimals = false,
  separators,
  ...input
}: LocalizedNumberInputProps) {
  const isWhole = !allowDecimals;
  const { text, onChangeText, ...typing } = useTypedNumber({ value, onChange, onBlur, isWhole, separators });
  const heard = useRef<string>(undefined);
  const describeFault = () =>
    Number.isNaN(readTypedNumber(text))
      ? _("Please enter a valid number.")
      : _("Please enter a value without decimal point.");
  return (
    <Input
      testID="localizedInput"
      keyboardType={allowDecimals ? "decimal-pad" : "number-pad"}
      {...input}
      {...(Number.isNaN(value) && { status: "danger", caption: describeFault() })}
      {...typing}
      value={text}
      onChangeText={(changed) => {
        const field = { shown: text, heard: heard.current };
        heard.current = changed;
        onChangeText(separators ? retypeNumber(field, changed, separators) : changed);
      }}
    />
  );
}

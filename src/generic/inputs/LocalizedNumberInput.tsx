import { useEffect, useState } from "react";
import type { TextInputChangeEvent } from "react-native";
import { _, readTypedNumber } from "src/core";
import { findCursor, Input, type InputProps } from "src/kit";
import { placeCursor, retypeNumber, type Separators } from "./localizedNumbers";
import { useTypedNumber } from "./useTypedNumber";

export interface LocalizedNumberInputProps extends Omit<InputProps, "value" | "onChange" | "onChangeText"> {
  /** Null is an empty field, NaN a text that is no number. */
  value: number | null;
  onChange: (value: number | null) => void;
  allowDecimals?: boolean;
  /** Group thousands while a person types. */
  separators?: Separators;
}

/** Groups what is typed, and keeps the cursor behind the digit where it was. */
function useGrouping(text: string, onChangeText: (text: string) => void, separators?: Separators) {
  const [selection, setSelection] = useState<{ start: number }>();
  // Placed once, the cursor is the person's again.
  useEffect(() => {
    if (selection) {
      setSelection(undefined);
    }
  }, [selection]);
  if (!separators) {
    return { onChangeText };
  }
  const onChange = (event: TextInputChangeEvent) => {
    const changed = event.nativeEvent.text;
    const next = retypeNumber(text, changed, separators);
    onChangeText(next);
    if (next !== changed) {
      setSelection({ start: placeCursor(changed.slice(0, findCursor(event)), next, separators) });
    }
  };
  return { onChange, selection };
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
      {...useGrouping(text, onChangeText, separators)}
      value={text}
    />
  );
}

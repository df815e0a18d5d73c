import { useState } from "react";
import type { BlurEvent } from "react-native";
import { readTypedNumber } from "src/core";
import type { InputProps } from "src/kit";
import { type Separators, writeNumber } from "./localizedNumbers";

interface TypedNumber extends Pick<InputProps, "onBlur"> {
  /** Null is an empty field, NaN a text that is no number. */
  value: number | null;
  onChange: (value: number | null) => void;
  isWeight?: boolean;
  isWhole?: boolean;
  /** Group the thousands of a value from elsewhere. */
  separators?: Separators;
}

/**
 * The text of a number field. What a person types stays as it is until they leave the field, and what is no number
 * stays after that; a value from elsewhere takes its place.
 */
export function useTypedNumber({ value, onChange, onBlur, isWeight, isWhole, separators }: TypedNumber) {
  const [typed, setTyped] = useState<string>();
  const read = (text: string) => {
    const number = readTypedNumber(text, isWeight);
    const isFitting = !isWhole || Number.isInteger(number);
    return text.trim() === "" ? null : isFitting ? number : Number.NaN;
  };
  const text = typed !== undefined && Object.is(read(typed), value) ? typed : writeNumber(value, separators);
  return {
    text,
    onChangeText: (changed: string) => {
      setTyped(changed);
      onChange(read(changed));
    },
    onBlur: (event: BlurEvent) => {
      if (!Number.isNaN(value)) {
        setTyped(undefined);
      }
      onBlur?.(event);
    },
  };
}

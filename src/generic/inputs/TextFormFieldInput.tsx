import { memo } from "react";
import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { addTestID } from "src/core";
import { Input, type InputProps } from "src/kit";
import { commonStyles, Dimensions } from "src/theme";
import type { FormFieldBinding } from "../forms";

type Binding = Omit<FormFieldBinding, "value">;

export interface TextFormFieldInputProps
  extends Omit<InputProps, "value" | "onChange" | "onChangeText" | "status" | "caption">,
    Partial<Binding> {
  value?: string | number | null;
  /** Gives way to the field's error. */
  caption?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** A text input that shows a field's value, validity and error. */
export const TextFormFieldInput = memo(function TextFormFieldInput({
  value,
  onChange,
  isValid,
  errorCaption,
  wasTouched,
  caption,
  size = "large",
  testID = "textFormFieldInput",
  style,
  textStyle,
  ...input
}: TextFormFieldInputProps) {
  const line = errorCaption || caption;
  return (
    <Input
      autoCorrect={false}
      spellCheck={false}
      autoCapitalize="none"
      {...input}
      {...addTestID(testID)}
      // An empty text keeps a controlled input empty; a default value needs no value at all.
      value={value ? String(value) : input.defaultValue === undefined ? "" : undefined}
      onChangeText={onChange}
      caption={line || " "}
      status={wasTouched && isValid !== true ? "danger" : "basic"}
      size={size}
      style={[styles.field, Boolean(line) && styles.captioned, style]}
      textStyle={[commonStyles.textInput, textStyle]}
    />
  );
});

const styles = StyleSheet.create({
  field: { marginBottom: Dimensions.elementSpacing },
  // The caption belongs to the field above it, so the next one keeps away.
  captioned: { marginBottom: Dimensions.secondarySpacing },
});

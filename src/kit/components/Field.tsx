import type { ReactNode } from "react";
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { IconStyle, Label } from "../types";
import { LabelSlot } from "./Accessory";

interface FieldStyles {
  root: ViewStyle;
  text: TextStyle;
  placeholder: { color?: ColorValue };
  label: TextStyle;
  caption: TextStyle;
  icon: IconStyle;
  multiline: TextStyle;
}
const styleParts = createStyleParts<FieldStyles>(
  "text",
  "placeholder",
  "label",
  "caption",
  "icon",
  "multiline",
);

interface FieldLook {
  size?: string;
  status?: string;
  disabled: boolean;
  focused: boolean;
}

export function useFieldStyles(
  component: "Input" | "Select",
  { size, status, disabled, focused }: FieldLook,
): FieldStyles {
  return useComponentStyles(
    component,
    { variants: { size, status }, states: { disabled, focused } },
    styleParts,
  );
}

interface FieldProps {
  label?: Label;
  caption?: Label;
  /** By which the box refers to its caption. */
  captionId?: string;
  styles: FieldStyles;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A box to fill in, with its label above and its caption below. */
export function Field({ label, caption, captionId, styles: parts, style, children }: FieldProps) {
  return (
    <View style={style}>
      <LabelSlot
        of={label}
        // The box is told by it.
        accessible={fieldName(label) === undefined ? undefined : false}
        style={[parts.label, styles.label]}
      />
      {children}
      <LabelSlot id={captionId} of={caption} style={[parts.caption, styles.caption]} />
    </View>
  );
}

export const fieldName = (label: Label): string | undefined =>
  typeof label === "string" ? label : undefined;

const styles = StyleSheet.create({ label: { marginBottom: 6 }, caption: { marginTop: 4 } });

import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { Touchable } from "../primitives/Touchable";
import { touchSlopAround } from "../primitives/touchSlop";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { CheckBoxProps, IconStyle } from "../types";
import { LabelSlot } from "./Accessory";
import { Glyph } from "./Glyph";

interface CheckBoxStyles {
  root: ViewStyle & { height: number };
  text: TextStyle;
  icon: IconStyle;
}
const styleParts = createStyleParts<CheckBoxStyles>("text", "icon");

export function CheckBox({
  checked = false,
  indeterminate = false,
  onChange,
  size,
  status,
  disabled = false,
  children,
  style,
  ...props
}: CheckBoxProps) {
  const isMarked = checked || indeterminate;
  const { root, text, icon } = useComponentStyles(
    "CheckBox",
    { variants: { size, status }, states: { disabled, checked: isMarked } },
    styleParts,
  );
  return (
    <Touchable
      hitSlop={touchSlopAround(root.height)}
      {...props}
      role="checkbox"
      aria-checked={indeterminate ? "mixed" : checked}
      disabled={disabled}
      onPress={() => onChange?.(!checked)}
      style={[styles.control, style]}
    >
      <View style={[styles.box, root]}>
        {isMarked && <Glyph name={indeterminate ? "dash" : "check"} style={icon} />}
      </View>
      <LabelSlot of={children} style={[styles.text, text]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: "row", alignItems: "center", borderRadius: 6 },
  box: { alignItems: "center", justifyContent: "center" },
  text: { flexShrink: 1, marginStart: 12 },
});

import { StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { Touchable } from "../primitives/Touchable";
import { touchSlop } from "../primitives/touchSlop";
import { useStyleGetter } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { ChipProps, IconStyle } from "../types";
import { AccessorySlot, LabelSlot } from "./Accessory";

interface ChipStyles {
  root: ViewStyle & { minHeight: number };
  text: TextStyle;
  icon: IconStyle;
}
const styleParts = createStyleParts<ChipStyles>("text", "icon");

export function Chip({
  size,
  status,
  selected,
  disabled = false,
  accessoryLeft,
  accessoryRight,
  children,
  style,
  textStyle,
  ...props
}: ChipProps) {
  const getStyles = useStyleGetter("Chip", styleParts);
  const stylesFor = (active: boolean) =>
    getStyles({ variants: { size, status }, states: { disabled, selected: Boolean(selected), active } });
  const { root, text, icon } = stylesFor(false);
  return (
    <Touchable
      hitSlop={touchSlop(root.minHeight)}
      // A chip that can't be switched is a plain button.
      aria-pressed={selected}
      accessibilityLabel={typeof children === "string" ? children : undefined}
      {...props}
      disabled={disabled}
      style={({ pressed }) => [styles.chip, stylesFor(pressed).root, style]}
    >
      <AccessorySlot of={accessoryLeft} style={[icon, styles.beforeText]} />
      <LabelSlot of={children} style={[styles.text, text, textStyle]} numberOfLines={1} />
      <AccessorySlot of={accessoryRight} style={[icon, styles.afterText]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center", flexShrink: 1 },
  beforeText: { marginEnd: 6 },
  afterText: { marginStart: 6 },
});

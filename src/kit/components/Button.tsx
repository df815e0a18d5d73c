import { StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { Touchable } from "../primitives/Touchable";
import { touchSlop } from "../primitives/touchSlop";
import { useStyleGetter } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { ButtonProps, IconStyle } from "../types";
import { AccessorySlot, isEmptyLabel, LabelSlot } from "./Accessory";

interface ButtonStyles {
  root: ViewStyle & { minHeight: number };
  text: TextStyle;
  icon: IconStyle;
}
const styleParts = createStyleParts<ButtonStyles>("text", "icon");

export function Button({
  appearance,
  size,
  status,
  accessoryLeft,
  accessoryRight,
  children,
  style,
  textStyle,
  disabled = false,
  ...props
}: ButtonProps) {
  const getStyles = useStyleGetter("Button", styleParts);
  // The ring around a focused button says enough; the colours of "focused" would hide a text in dark mode.
  const stylesFor = ({ pressed }: { pressed: boolean }) =>
    getStyles({ appearance, variants: { size, status }, states: { disabled, active: pressed } });
  const { minHeight } = stylesFor({ pressed: false }).root;
  const isIconOnly = isEmptyLabel(children);
  return (
    <Touchable
      hitSlop={touchSlop(minHeight)}
      accessibilityLabel={typeof children === "string" ? children : undefined}
      {...props}
      disabled={disabled}
      style={(state) => [styles.button, stylesFor(state).root, style]}
    >
      {(state) => {
        const { text, icon } = stylesFor(state);
        return (
          <>
            <AccessorySlot of={accessoryLeft} style={[icon, isIconOnly && styles.alone]} />
            <LabelSlot of={children} style={[styles.text, text, textStyle]} />
            <AccessorySlot of={accessoryRight} style={[icon, isIconOnly ? styles.alone : styles.afterText]} />
          </>
        );
      }}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center", flexShrink: 1, userSelect: "none" },
  alone: { marginStart: 0, marginEnd: 0 },
  afterText: { marginStart: 8, marginEnd: 0 },
});

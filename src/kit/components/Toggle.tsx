import { useEffect, useImperativeHandle, useState } from "react";
import { Animated, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { FORWARD } from "../primitives/forward";
import { glide } from "../primitives/motion";
import { Touchable } from "../primitives/Touchable";
import { touchSlop } from "../primitives/touchSlop";
import { useStyleGetter } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { ToggleProps } from "../types";
import { LabelSlot } from "./Accessory";

interface ToggleStyles {
  root: ViewStyle & { width: number; height: number; padding: number };
  track: ViewStyle;
  thumb: ViewStyle & { width: number };
  text: TextStyle;
}
const styleParts = createStyleParts<ToggleStyles>("track", "thumb", "text");

/** A switch. It shows `checked` and nothing else: the value belongs to the caller. */
export function Toggle({
  checked = false,
  onChange,
  size,
  disabled = false,
  children,
  style,
  ref,
  ...props
}: ToggleProps) {
  const [touch, setTouch] = useState({ active: false, focused: false });
  const [position] = useState(() => new Animated.Value(Number(checked)));
  useEffect(() => glide(position, Number(checked)), [position, checked]);

  useImperativeHandle(
    ref,
    () => ({
      setPressed: (active) => setTouch((now) => ({ ...now, active })),
      setFocused: (focused) => setTouch((now) => ({ ...now, focused })),
    }),
    [],
  );

  const getStyles = useStyleGetter("Toggle", styleParts);
  const stylesFor = (isOn: boolean) =>
    getStyles({ variants: { size }, states: { disabled, checked: isOn, ...touch } });
  const { root, track, thumb, text } = stylesFor(checked);
  const travel = (root.width - 2 * root.padding - thumb.width) * FORWARD;
  const shift = position.interpolate({ inputRange: [0, 1], outputRange: [0, travel] });
  return (
    <Touchable
      hitSlop={touchSlop(root.height)}
      {...props}
      role="switch"
      aria-checked={checked}
      disabled={disabled}
      onPress={() => onChange?.(!checked)}
      onPressIn={() => setTouch((now) => ({ ...now, active: true }))}
      onPressOut={() => setTouch((now) => ({ ...now, active: false }))}
      style={[styles.control, style]}
    >
      <Animated.View style={[stylesFor(false).root, track]}>
        <Animated.View style={[styles.cover, stylesFor(true).root, { opacity: position }]} />
        <Animated.View style={[thumb, { transform: [{ translateX: shift }] }]} />
      </Animated.View>
      <LabelSlot of={children} style={[styles.text, text]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: "row", alignItems: "center", borderRadius: 14 },
  cover: { position: "absolute", top: 0, start: 0 },
  text: { flexShrink: 1, marginStart: 12 },
});

import { useMemo, useState } from "react";
import {
  type ColorValue,
  type FocusEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { addTestID } from "src/core";
import { FORWARD, isFocusShown, keyHandlers, useTheme, valueRole } from "src/kit";
import { moveValue, type SliderScale, valueAt } from "./sliderScale";

interface SliderProps extends Partial<SliderScale> {
  value: number;
  /** Each move of the finger. */
  onSliding?: (value: number) => void;
  onSlidingStart?: (value: number) => void;
  /** The finger has left; also called for every step by keyboard. */
  onSlidingComplete: (value: number) => void;
  accessibilityLabel: string;
  /** What a screen reader says in place of the number. */
  valueText?: string;
  disabled?: boolean;
  /** Before the thumb, and the thumb itself. */
  color?: ColorValue;
  /** After the thumb. */
  trackColor?: ColorValue;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** Leaves scrolling to the list around the slider. */
const ACTIVATION: [number, number] = [-4, 4];
const SCROLLING: [number, number] = [-12, 12];
const LONGEST_PRESS = 5_000;

/** Chooses a number on a line. While it is held it shows where the finger is, whatever its value. */
export function Slider({
  value,
  min = 0,
  max = 1,
  step = 0,
  onSliding,
  onSlidingStart,
  onSlidingComplete,
  accessibilityLabel,
  valueText,
  disabled = false,
  color,
  trackColor,
  testID,
  style,
}: SliderProps) {
  const theme = useTheme();
  const [width, setWidth] = useState(0);
  const [held, setHeld] = useState<number | null>(null);
  const [isFocused, setFocused] = useState(false);
  const scale = useMemo(() => ({ min, max, step }), [min, max, step]);
  const shown = held ?? value;
  const share = max > min ? Math.max(0, Math.min((shown - min) / (max - min), 1)) : 0;

  const read = ({ x }: { x: number }) => valueAt((x - THUMB / 2) / (width - THUMB), scale);
  const complete = (next: number) => {
    setHeld(null);
    onSlidingComplete(next);
  };
  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    .activeOffsetX(ACTIVATION)
    .failOffsetY(SCROLLING)
    .onStart((touch) => {
      setHeld(read(touch));
      onSlidingStart?.(read(touch));
    })
    .onUpdate((touch) => {
      setHeld(read(touch));
      onSliding?.(read(touch));
    })
    .onEnd((touch) => complete(read(touch)));
  const press = Gesture.Tap()
    .runOnJS(true)
    .enabled(!disabled)
    .maxDuration(LONGEST_PRESS)
    .onEnd((touch) => complete(read(touch)));

  const moveBy = (steps: number) => () => complete(moveValue(value, steps, scale));
  const keys = keyHandlers({
    ArrowRight: moveBy(FORWARD),
    ArrowLeft: moveBy(-FORWARD),
    ArrowUp: moveBy(1),
    ArrowDown: moveBy(-1),
    Home: () => complete(min),
    End: () => complete(max),
  });
  const filled = { backgroundColor: disabled ? theme.grey_04 : (color ?? theme["color-primary-default"]) };
  return (
    <GestureDetector gesture={Gesture.Race(drag, press)} touchAction="pan-y">
      <View
        {...(testID ? addTestID(testID) : {})}
        {...(disabled ? {} : keys)}
        accessible
        {...valueRole("slider")}
        tabIndex={disabled ? -1 : 0}
        aria-label={accessibilityLabel}
        aria-disabled={disabled}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={shown}
        aria-valuetext={valueText}
        accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
        onAccessibilityAction={({ nativeEvent }) => moveBy(nativeEvent.actionName === "increment" ? 1 : -1)()}
        onFocus={(event: FocusEvent) => setFocused(isFocusShown(event))}
        onBlur={() => setFocused(false)}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.slider, style]}
      >
        <View style={[styles.track, { backgroundColor: trackColor ?? theme.grey_03 }]}>
          <View style={[styles.track, filled, { width: `${100 * share}%` }]} />
          <View style={[styles.thumb, filled, { start: `${100 * share}%` }, isFocused && styles.focused]} />
        </View>
      </View>
    </GestureDetector>
  );
}

const THUMB = 20;

const styles = StyleSheet.create({
  slider: { height: 44, justifyContent: "center", paddingHorizontal: THUMB / 2, outlineWidth: 0 },
  track: { height: 4, borderRadius: 2 },
  thumb: {
    position: "absolute",
    top: 2 - THUMB / 2,
    marginStart: -THUMB / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
  },
  focused: { outlineStyle: "solid", outlineWidth: 2, outlineOffset: 2 },
});

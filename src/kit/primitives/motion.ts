import { Animated, Easing } from "react-native";
import { prefersStillness, usesNativeDriver } from "./platform";

const QUICK = 160;

/** Moves a value quickly and quietly, or at once for those who asked for less motion. */
export function glide(value: Animated.Value, toValue: number): void {
  Animated.timing(value, {
    toValue,
    duration: prefersStillness() ? 0 : QUICK,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: usesNativeDriver,
  }).start();
}

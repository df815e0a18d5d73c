import { useEffect } from "react";
import { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from "react-native-reanimated";

/** The style of something that fades and comes back, over and over. */
export function usePulse(duration: number) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.value = withRepeat(withTiming(0.5, { duration }), -1, true);
  }, [opacity, duration]);
  return useAnimatedStyle(() => ({ opacity: opacity.value }));
}

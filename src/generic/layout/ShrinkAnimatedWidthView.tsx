import { type ReactNode, useEffect } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Dimensions } from "src/theme";

interface ShrinkAnimatedWidthViewProps {
  condition: boolean;
  initialValue?: number;
  shrinkValue: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** For what moves along with the width. */
export const shrinkTiming = { duration: 300, easing: Easing.inOut(Easing.ease) };

/** Glides between two widths as the condition changes. */
export function ShrinkAnimatedWidthView({
  condition,
  initialValue = Dimensions.screenWidth,
  shrinkValue,
  children,
  style,
}: ShrinkAnimatedWidthViewProps) {
  const transition = useSharedValue(condition ? 1 : 0);
  useEffect(() => {
    transition.value = withTiming(condition ? 1 : 0, shrinkTiming);
  }, [condition, transition]);
  const width = useAnimatedStyle(() => ({
    width: initialValue + (shrinkValue - initialValue) * transition.value,
  }));
  return <Animated.View style={[style, width]}>{children}</Animated.View>;
}

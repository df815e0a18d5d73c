import { useFocusEffect } from "@react-navigation/native";
import { type ComponentProps, useCallback, useRef } from "react";
import type { ScrollView } from "react-native";
import Animated from "react-native-reanimated";

interface ScrollWithResetProps extends Omit<ComponentProps<typeof Animated.ScrollView>, "ref"> {
  /** A change brings the content back to its top. */
  resetCondition?: unknown;
}

/** Shows its top again each time the screen is entered. */
export function ScrollWithReset({ resetCondition, ...props }: ScrollWithResetProps) {
  const scroller = useRef<ScrollView>(null);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: its change is the reason to scroll
    useCallback(() => scroller.current?.scrollTo({ x: 0, y: 0, animated: true }), [resetCondition]),
  );
  return <Animated.ScrollView tabIndex={0} showsVerticalScrollIndicator={false} {...props} ref={scroller} />;
}

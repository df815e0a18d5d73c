import { useCallback, useEffect } from "react";
import type { LayoutChangeEvent } from "react-native";
import {
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";

/** Follows how far a scroll view has moved. */
export function useScrollValue() {
  const scrollValue = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler((event) => {
    scrollValue.value = event.contentOffset.y;
  });
  return { scrollValue, scrollHandler };
}

/** Moves a header out of view as the list beneath it scrolls down. */
export function useAnimatedCollapsingHeader(headerHeight: number, scrollValue: SharedValue<number>) {
  const animatedStyles = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.min(Math.max(scrollValue.value, 0), headerHeight) }],
  }));
  return { animatedStyles };
}

const DURATION = 250;

/** Slides an element down by the distance while it is hidden, and back up to its place when it is shown. */
export function useAnimatedVertical(isShown: boolean, distance: number) {
  const offset = useSharedValue(isShown ? 0 : distance);

  useEffect(() => {
    offset.value = withTiming(isShown ? 0 : distance, { duration: DURATION });
  }, [isShown, distance, offset]);

  const animatedStyles = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
  return { animatedStyles };
}

/** Opens and closes a container around content whose height `onLayout` reports, and turns its arrow. */
export function useCollapsibleContainer(isExpanded: boolean) {
  const contentHeight = useSharedValue(0);
  const openness = useSharedValue(isExpanded ? 1 : 0);

  useEffect(() => {
    openness.value = withTiming(isExpanded ? 1 : 0, { duration: DURATION });
  }, [isExpanded, openness]);

  const onLayout = useCallback(
    (event: LayoutChangeEvent) => {
      contentHeight.value = event.nativeEvent.layout.height;
    },
    [contentHeight],
  );
  const collapsibleStyle = useAnimatedStyle(() => ({ height: contentHeight.value * openness.value }));
  const arrowStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${openness.value * 180}deg` }] }));
  return { collapsibleStyle, arrowStyle, onLayout };
}

import { useAnimatedStyle, useDerivedValue, withSpring } from "react-native-reanimated";
import { useIsKeyboardVisible } from "src/core";
import { Dimensions } from "src/theme";
import { AD_HEADER_HEIGHT, DRAWER_CLOSED, DRAWER_CONTENT_HEIGHT } from "../constants";
import { useDrawerVisibilityNode, useTextInputHeight } from "../interaction";

const { ternarySpacing, contentSpacing } = Dimensions;

/** How much higher the open drawer is than the composer. */
function useChatDisplacement() {
  const inputHeight = useTextInputHeight();
  return useDerivedValue(() => DRAWER_CONTENT_HEIGHT - inputHeight.value - ternarySpacing);
}

/** The ad's strip makes way while the drawer or the keyboard takes room. */
export function useAdHeaderAnimation() {
  const drawer = useDrawerVisibilityNode();
  const { isKeyboardVisible } = useIsKeyboardVisible();
  return useAnimatedStyle(() => {
    const isAway = drawer.value > DRAWER_CLOSED || isKeyboardVisible;
    return {
      transform: [
        { translateY: withSpring(isAway ? -AD_HEADER_HEIGHT : 0, { damping: 50, overshootClamping: true }) },
      ],
    };
  }, [isKeyboardVisible]);
}

/** The newest messages rise with the drawer. */
export function useMessagesListTranslation() {
  const drawer = useDrawerVisibilityNode();
  const displacement = useChatDisplacement();
  return useAnimatedStyle(() => ({
    transform: [{ translateY: -displacement.value * (Math.min(drawer.value, 0) - DRAWER_CLOSED) }],
  }));
}

/** Keeps the oldest rows clear of whatever covers the top of the list. */
export function useLoadMoreMargin() {
  const drawer = useDrawerVisibilityNode();
  const displacement = useChatDisplacement();
  const { isKeyboardVisible } = useIsKeyboardVisible();
  return useAnimatedStyle(() => {
    const atRest = isKeyboardVisible ? ternarySpacing : AD_HEADER_HEIGHT;
    return { paddingTop: (drawer.value > DRAWER_CLOSED ? displacement.value : atRest) + contentSpacing };
  }, [isKeyboardVisible]);
}

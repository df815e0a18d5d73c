import { AccessibilityInfo, type Insets, Platform, type PressableProps, type ViewStyle } from "react-native";
import { layoutDirection } from "src/platform/layoutDirection";

export const pressArea = (hitSlop: Insets | number): { style?: ViewStyle; props?: object } => ({
  props: { hitSlop },
});

/** An iPhone measures what stands in a mirrored strip at the other side of the screen, and a finger that moves a little counts as gone. */
const retention =
  Platform.OS === "ios" && layoutDirection.isRTL ? { pressRetentionOffset: { left: 9999, right: 9999 } } : {};

/** How a touch becomes a press. Who scrolls shall not see the card under the finger blink. */
export const touchProps: PressableProps = { unstable_pressDelay: 50, ...retention };

export const usesNativeDriver = true;

let isStill = false;
const noteStillness = (next: boolean) => {
  isStill = next;
};
AccessibilityInfo.addEventListener("reduceMotionChanged", noteStillness);
void AccessibilityInfo.isReduceMotionEnabled().then(noteStillness);

export const prefersStillness = (): boolean => isStill;

export const clipped: object = { overflow: "hidden" };

export const clippedSideways: object = clipped;

export const turnedSideways: object = {};

/** An iPhone's keyboard has no key that puts it away. */
export const dragClosesKeyboard: object = Platform.OS === "ios" ? { keyboardDismissMode: "on-drag" } : {};

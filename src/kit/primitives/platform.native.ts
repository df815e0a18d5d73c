import { AccessibilityInfo, type Insets, type ViewStyle } from "react-native";

export const pressArea = (hitSlop: Insets | number): { style?: ViewStyle; props?: object } => ({
  props: { hitSlop },
});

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

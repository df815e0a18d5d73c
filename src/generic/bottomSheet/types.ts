import type { ReactNode, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import type { SharedValue, WithSpringConfig, WithTimingConfig } from "react-native-reanimated";

/** A spring has a `damping` or a `dampingRatio`; anything else is a timed curve. */
export type SheetAnimationConfig = WithSpringConfig | WithTimingConfig;

export interface BottomSheetHandle {
  open(): void;
  /** Back to rest. */
  reset(): void;
  /** Lifts the resting sheet for a moment, to draw attention to it. */
  bounce(): void;
  /** Adds to the height, until the `height` property changes again. */
  updateHeight(difference: number): void;
}

export interface AnimatedBottomSheetProps {
  /** How far the open sheet rises above its rest. With an `initialPosition` of 0 that is all that it shows. */
  height: number;
  /** How much of the sheet is in sight at rest. */
  initialPosition?: number;
  /** A press beside the open sheet, Escape or the back button return it to rest. */
  resetOnBackdropPress?: boolean;
  onShow?: () => void;
  /** The sheet has come to rest. */
  onReset?: () => void;
  /** Draws the upper part, by which the sheet is dragged; it counts in the heights. Without it there is a handle. */
  renderToggle?: () => ReactNode;
  animationConfig?: SheetAnimationConfig;
  /** Kept at -1 while the sheet rests, at 0 while it is open and in between while it moves. */
  animatedIndex?: SharedValue<number>;
  /** Moves the whole sheet down, or up when negative. */
  verticalOffset?: number;
  bounceHeight?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<BottomSheetHandle>;
}

export { AnimatedDropdown } from "./AnimatedDropdown";
export { AboveKeyboardContext, useCoveredHeight } from "./coveredHeight";
export { useHeadroom } from "./headroom";
export { KeyboardAwareScrollView, type KeyboardAwareScrollViewProps } from "./KeyboardAwareScrollView";
export { PositionedLayout } from "./PositionedLayout";
export { ShrinkAnimatedWidthView } from "./ShrinkAnimatedWidthView";
export {
  ScrollCallbackContext,
  ScrollContext,
  ScrollProvider,
  useEnableScroll,
  useIsScrollEnabled,
} from "./scrollContext";
export { ToggleListItem, type ToggleListItemProps } from "./ToggleListItem";

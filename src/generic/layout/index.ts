export { AnimatedDropdown, type AnimatedDropdownProps } from "./AnimatedDropdown";
export {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewProps,
  useCoveredHeight,
} from "./KeyboardAwareScrollView";
export { PositionedLayout, type PositionedLayoutProps } from "./PositionedLayout";
export { ShrinkAnimatedWidthView, type ShrinkAnimatedWidthViewProps } from "./ShrinkAnimatedWidthView";
export {
  ScrollCallbackContext,
  ScrollContext,
  ScrollProvider,
  useEnableScroll,
  useIsScrollEnabled,
} from "./scrollContext";
export { ToggleListItem, type ToggleListItemProps } from "./ToggleListItem";

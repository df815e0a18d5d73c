export { BrandedHeaderScreen } from "./BrandedHeaderScreen";
export {
  BOTTOM_EDGE,
  defaultHitSlop,
  LeftAccessoryType,
  SafeAreaViewEdge,
  TOP_AND_BOTTOM_EDGES,
  TOP_EDGE,
} from "./constants";
export {
  HeaderBackButton,
  HeaderBackButtonBranded,
  HeaderCloseButton,
  HeaderCloseButtonBranded,
} from "./headerActions";
export { NavigationScreenHeader, type NavigationScreenHeaderProps, ScreenHeader } from "./headers";
export { Logo } from "./Logo";
export {
  useBeforeLeaveScreen,
  useCallbackBeforeLeaveScreen,
  useDispatchNavigationEventAction,
} from "./leaveGuards";
export { NameInitialsIcon } from "./NameInitialsIcon";
export { BottomTabScreen, Screen, type ScreenProps } from "./Screen";
export { BackHeader, CloseHeader } from "./titledHeaders";
export { useBarStyle, useIsTopInSight } from "./useBarStyle";
export { useHasBeenSeen } from "./useHasBeenSeen";

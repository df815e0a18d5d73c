export { BrandedHeaderScreen, type BrandedHeaderScreenProps } from "./BrandedHeaderScreen";
export { BOTTOM_EDGE, defaultHitSlop, LeftAccessoryType, SafeAreaViewEdge, TOP_EDGE } from "./constants";
export {
  type BrandedActionProps,
  HeaderBackButton,
  HeaderBackButtonBranded,
  HeaderCloseButton,
  HeaderCloseButtonBranded,
  type HeaderCloseButtonProps,
} from "./headerActions";
export {
  NavigationScreenHeader,
  type NavigationScreenHeaderProps,
  ScreenHeader,
  type ScreenHeaderProps,
} from "./headers";
export { Logo, type LogoProps } from "./Logo";
export {
  type LeaveCallback,
  type LeaveGuard,
  useBeforeLeaveScreen,
  useCallbackBeforeLeaveScreen,
  useDispatchNavigationEventAction,
} from "./leaveGuards";
export { NameInitialsIcon, type NameInitialsIconProps } from "./NameInitialsIcon";
export { type BackgroundLevel, BottomTabScreen, Screen, type ScreenProps } from "./Screen";
export { BackHeader, CloseHeader } from "./titledHeaders";

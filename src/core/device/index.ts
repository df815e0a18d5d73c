export { useHasInternet, useOnAppStateChange, useOnAppVisible } from "./appState";
export { activateAppCheck } from "./attestation";
export {
  CalendarCenterPlacement,
  type Frame,
  type PopoverContext,
  type PopoverPlacement,
} from "./calendarPlacement";
export { canUploadFiles, isIOS, isLowEndDevice } from "./checks";
export {
  type KeyboardState,
  useAdjustPanKeyboard,
  useIsKeyboardVisible,
  useKeyboardHideHandler,
} from "./keyboard";
export { useLazyLoad } from "./lazyLoad";
export { type LocationPermission, useIsLocationEnabled, useMicrophonePermissions } from "./permissions";
export { addTestID } from "./testID";

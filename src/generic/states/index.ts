export { ContentPlaceholder, type PlaceholderShape } from "./ContentPlaceholder";
export {
  ErrorMessage,
  ErrorMessageButton,
  ErrorMessageButtonsGroup,
  ErrorMessageContainer,
  ErrorMessageTitle,
} from "./ErrorMessage";
export { ErrorMessageWithRetry } from "./ErrorMessageWithRetry";
export { GraphicWithTitleAndMessage, NoInternetView } from "./GraphicWithTitleAndMessage";
export { Loading, LoadingWithText } from "./Loading";
export { LoadingOverlay, LoadingOverlayWithText } from "./LoadingOverlay";
export { LogoScreen, LogoScreenButton, LogoScreenText, LogoScreenTitle } from "./LogoScreen";
export { NoResults } from "./NoResults";
export { usePulse } from "./usePulse";

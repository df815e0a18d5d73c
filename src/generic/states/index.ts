export { ContentPlaceholder, type PlaceholderShape } from "./ContentPlaceholder";
export {
  ErrorMessage,
  ErrorMessageButton,
  ErrorMessageButtonsGroup,
  ErrorMessageContainer,
  ErrorMessageTitle,
} from "./ErrorMessage";
export { ErrorMessageWithRetry } from "./ErrorMessageWithRetry";
export { NoInternetView, NoResults, NoResultsWithDrawing } from "./emptyStates";
export { GraphicWithTitleAndMessage } from "./GraphicWithTitleAndMessage";
export { Loading, LoadingWithText } from "./Loading";
export { LoadingOverlay, LoadingOverlayWithText } from "./LoadingOverlay";
export { LogoScreen, LogoScreenButton, LogoScreenText, LogoScreenTitle } from "./LogoScreen";
export { usePulse } from "./usePulse";

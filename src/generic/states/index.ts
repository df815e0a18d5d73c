export {
  ContentPlaceholder,
  type ContentPlaceholderProps,
  type PlaceholderShape,
} from "./ContentPlaceholder";
export {
  ErrorMessage,
  ErrorMessageButton,
  ErrorMessageButtonsGroup,
  ErrorMessageContainer,
  type ErrorMessageProps,
  ErrorMessageTitle,
} from "./ErrorMessage";
export { ErrorMessageWithRetry, type ErrorMessageWithRetryProps } from "./ErrorMessageWithRetry";
export { NoInternetView, NoResults, NoResultsWithDrawing } from "./emptyStates";
export {
  GraphicWithTitleAndMessage,
  type GraphicWithTitleAndMessageProps,
} from "./GraphicWithTitleAndMessage";
export { Loading, LoadingWithText, type LoadingWithTextProps } from "./Loading";
export { LoadingOverlay, LoadingOverlayWithText } from "./LoadingOverlay";
export { LogoScreen, LogoScreenButton, LogoScreenText, LogoScreenTitle } from "./LogoScreen";

export { Badge, type BadgeProps } from "./Badge";
export { FormScreen, type FormScreenProps } from "./FormScreen";
export {
  GraphicWithTitleAndMessage,
  type GraphicWithTitleAndMessageProps,
} from "./GraphicWithTitleAndMessage";
export { KeyboardAwareStickyFooter } from "./KeyboardAwareStickyFooter";
export { Loading, LoadingWithText, type LoadingWithTextProps } from "./Loading";
export { renderArrowRight } from "./renderArrowRight";

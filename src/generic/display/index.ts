export { Badge, type BadgeProps } from "./Badge";
export {
  BottomShadowContainer,
  type BottomShadowContainerProps,
  CurvedView,
  type CurvedViewProps,
  StatusBarPlaceholder,
  TransluscentHeader,
  type TransluscentHeaderProps,
} from "./backgrounds";
export {
  CardListItem,
  type CardListItemProps,
  InfoCardContainer,
  type InfoCardContainerProps,
} from "./cards";
export { Footer, renderButtonIcon, SubmitButton, type SubmitButtonProps } from "./footer";
export { GenericUserAvatar, type GenericUserAvatarProps, UserAvatarVariant } from "./GenericUserAvatar";
export { KeyboardAvoidingView } from "./KeyboardAvoidingView";
export { LinearGradient, type LinearGradientProps, LinearGradientRadio } from "./LinearGradient";
export { AlternativeSeparator, VerticalDivider } from "./separators";
export { BulletText, Subtitle, Tag, type TagProps, Title, type TitleProps } from "./texts";

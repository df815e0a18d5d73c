export { Badge } from "./Badge";
export { BottomShadowContainer, CurvedView, StatusBarPlaceholder, TransluscentHeader } from "./backgrounds";
export { CardListItem, InfoCardContainer } from "./cards";
export { Footer, renderButtonIcon, SubmitButton } from "./footer";
export { GenericUserAvatar, UserAvatarVariant } from "./GenericUserAvatar";
export { LinearGradient, LinearGradientRadio } from "./LinearGradient";
export { AlternativeSeparator, VerticalDivider } from "./separators";
export { BulletText, Subtitle, Tag, Title } from "./texts";

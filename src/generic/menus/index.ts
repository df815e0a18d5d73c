export {
  AnimatedFreeTextSearchInput,
  type AnimatedFreeTextSearchInputProps,
} from "./AnimatedFreeTextSearchInput";
export { MoreMenuDropdown } from "./MoreMenuDropdown";
export { OptionsButton } from "./OptionsButton";
export { type AnimatedIconStyle, TouchableIcon, type TouchableIconProps } from "./TouchableIcon";

export {
  AnimatedFreeTextSearchInput,
  type AnimatedFreeTextSearchInputProps,
} from "./AnimatedFreeTextSearchInput";
export { MoreMenuDropdown } from "./MoreMenuDropdown";
export { OptionsButton } from "./OptionsButton";
export { TouchableIcon, type TouchableIconProps } from "./TouchableIcon";

export {
  AnimatedFreeTextSearchInput,
  type AnimatedFreeTextSearchInputProps,
} from "./AnimatedFreeTextSearchInput";
export { MoreMenuDropdown, type MoreMenuDropdownProps } from "./MoreMenuDropdown";
export { OptionsButton, type OptionsButtonProps } from "./OptionsButton";
export { TouchableIcon, type TouchableIconProps } from "./TouchableIcon";

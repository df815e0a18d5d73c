import { type ComponentType, memo, type Ref } from "react";
import type { AccessibilityProps, ColorValue, Insets, StyleProp, View, ViewStyle } from "react-native";
import type { AnimatedProps } from "react-native-reanimated";
import { addTestID } from "src/core";
import { Icon, type IconProps, Spinner, Touchable, type TouchableProps, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

/**
 * Paints an icon in a colour that moves. It comes with the icon that can follow it, so that those which keep their colour
 * load no animation library.
 */
export interface AnimatedIconStyle {
  AnimatedIcon: ComponentType<AnimatedProps<IconProps>>;
  style: AnimatedProps<IconProps>["style"];
}

export interface TouchableIconProps
  extends Omit<IconProps, "style" | "fill" | "width" | "height">,
    Pick<AccessibilityProps, "accessibilityLabel" | "accessibilityHint"> {
  onPress?: TouchableProps["onPress"];
  width?: number;
  height?: number;
  /** Sides that are left out keep their own extension. */
  hitSlop?: Insets;
  /** Styles the touchable area. */
  style?: StyleProp<ViewStyle>;
  iconStyle?: AnimatedIconStyle;
  fill?: ColorValue;
  disabled?: boolean;
  /** Turns a spinner in the icon's place, which can still be pressed. */
  isBusy?: boolean;
  ref?: Ref<View>;
}

const SIZE = Dimensions.iconPrimary + Dimensions.elementSpacing;
const COMFORTABLE_SIZE = 44;

/** Small icons take presses from further around them. */
function createSlop(size: number): Insets {
  const slop = Math.max(Dimensions.ternarySpacing, (COMFORTABLE_SIZE - size) / 2);
  return { top: slop, right: slop, bottom: slop, left: slop };
}

export const TouchableIcon = memo(function TouchableIcon({
  onPress,
  hitSlop,
  style,
  testID = "headerButton",
  width = SIZE,
  height = SIZE,
  fill,
  disabled = false,
  isBusy,
  iconStyle,
  accessibilityLabel,
  accessibilityHint,
  ref,
  ...icon
}: TouchableIconProps) {
  const theme = useTheme();
  const size = { width, height };
  const drawIcon = () =>
    iconStyle ? (
      <iconStyle.AnimatedIcon {...icon} {...size} fill={fill ?? "currentColor"} style={iconStyle.style} />
    ) : (
      <Icon {...icon} {...size} fill={fill ?? theme.grey_07} />
    );
  return (
    <Touchable
      ref={ref}
      {...addTestID(testID)}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      aria-busy={isBusy}
      activeOpacity={disabled ? 1 : 0.2}
      disabled={disabled}
      hitSlop={{ ...createSlop(Math.min(width, height)), ...hitSlop }}
      onPress={onPress}
      style={style}
    >
      {isBusy ? <Spinner size="small" status="info" /> : drawIcon()}
    </Touchable>
  );
});

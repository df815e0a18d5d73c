import { StyleSheet } from "react-native";
import { TouchableIcon, type TouchableIconProps } from "src/generic";
import { type AccessoryProps, Icon } from "src/kit";

type FilterChipIconProps = AccessoryProps &
  Pick<TouchableIconProps, "name" | "onPress" | "accessibilityLabel" | "testID">;

/** An icon in the size and colour that a chip gives its accessories; with `onPress` it is a button. */
export function FilterChipIcon({ style, name, onPress, ...button }: FilterChipIconProps) {
  if (!onPress) {
    return <Icon name={name} style={style} />;
  }
  const { width, height, tintColor } = StyleSheet.flatten(style) ?? {};
  const size = { width: Number(width), height: Number(height) };
  return <TouchableIcon {...button} {...size} name={name} fill={tintColor} onPress={onPress} />;
}

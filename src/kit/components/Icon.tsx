import { StyleSheet, View } from "react-native";
import { useTheme } from "../provider/context";
import { findIcon } from "../provider/iconRegistry";
import type { IconProps, IconStyle } from "../types";

/** Draws the icon of that name; a name without a drawing keeps its place empty. */
export function Icon({ name, style, ...props }: IconProps) {
  const theme = useTheme();
  const { tintColor, width, height, ...rest }: IconStyle = StyleSheet.flatten(style) ?? {};
  const tint = tintColor ?? theme["text-basic-color"];
  const size = { width: props.width ?? width, height: props.height ?? height };
  const icon = findIcon(name);
  if (!icon) {
    return <View style={[size as IconStyle, rest]} testID={props.testID} />;
  }
  return icon.render({
    ...props,
    ...(size as { width?: number; height?: number }),
    fill: props.fill ?? tint,
    color: props.color ?? rest.color ?? tint,
    style: rest,
  });
}

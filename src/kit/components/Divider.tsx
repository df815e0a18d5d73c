import { View, type ViewStyle } from "react-native";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { DividerProps } from "../types";

const styleParts = createStyleParts<{ root: ViewStyle }>();

export function Divider({ appearance, style, ...props }: DividerProps) {
  const { root } = useComponentStyles("Divider", { appearance }, styleParts);
  return <View {...props} style={[root, style]} />;
}

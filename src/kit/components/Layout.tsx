import { View, type ViewStyle } from "react-native";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { LayoutProps } from "../types";

const styleParts = createStyleParts<{ root: ViewStyle }>();

/** A view on one of the background levels. */
export function Layout({ level, style, ...props }: LayoutProps) {
  const { root } = useComponentStyles("Layout", { variants: { level } }, styleParts);
  return <View {...props} style={[root, style]} />;
}

import type { ReactNode } from "react";
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Dimensions } from "src/theme";

interface BadgeProps {
  children?: ReactNode;
  backgroundColor?: ColorValue;
  borderColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The small frame around a tag's text. */
export function Badge({ children, backgroundColor, borderColor, style, testID }: BadgeProps) {
  const colors = { backgroundColor, borderColor, borderWidth: borderColor === undefined ? 0 : 1 };
  return (
    <View testID={testID} style={[styles.badge, colors, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: Dimensions.elementSpacing,
    paddingHorizontal: Dimensions.ternarySpacing,
    borderRadius: Dimensions.borderRadius,
  },
});

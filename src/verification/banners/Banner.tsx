import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { useTheme } from "src/kit";
import { Dimensions } from "src/theme";

const BACKGROUNDS = {
  warning: "yellow_02",
  error: "red_01",
  primary: "color-verification-background",
  info: "blue_02",
} as const;

interface BannerProps {
  status: keyof typeof BACKGROUNDS;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Banner({ status, style, children }: BannerProps) {
  const backgroundColor = useTheme()[BACKGROUNDS[status]];
  return (
    <View style={[styles.banner, style, { backgroundColor }]} {...addTestID("verificationBanner")}>
      {children}
    </View>
  );
}

const { primarySpacing, ternarySpacing, borderRadius } = Dimensions;
const styles = StyleSheet.create({
  banner: {
    marginHorizontal: primarySpacing,
    marginBottom: primarySpacing,
    padding: primarySpacing,
    gap: ternarySpacing,
    borderRadius,
  },
});

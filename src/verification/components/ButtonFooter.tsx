import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "src/kit";
import { Dimensions } from "src/theme";

/** Buttons side by side at the foot of a screen or a sheet. */
export function ButtonFooter({ children }: { children: ReactNode }) {
  return <View style={[styles.footer, { borderColor: useTheme().grey_03 }]}>{children}</View>;
}

const styles = StyleSheet.create({
  footer: {
    alignSelf: "stretch",
    flexDirection: "row",
    gap: Dimensions.ternarySpacing,
    padding: Dimensions.primarySpacing,
    borderTopWidth: Dimensions.borderWidth,
  },
});

import { useMemo } from "react";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions } from "./dimensions";

export const commonStyles = StyleSheet.create({
  textUnderlined: { textDecorationLine: "underline" },
  /** For a button without a frame at the end of a row: its text, not its padding, ends at the margin. */
  textAtMargin: { marginEnd: -Dimensions.primarySpacing },
  textInput: { textAlign: layoutDirection.isRTL ? "right" : "left" },
});

const modalBackground = { backgroundColor: "rgba(0, 0, 0, 0.48)" };

export function useCommonStyles() {
  const { bottom } = useSafeAreaInsets();
  return useMemo(
    () => ({
      actionButton: {
        marginHorizontal: Dimensions.secondarySpacing,
        marginBottom: bottom === 0 ? Dimensions.secondarySpacing : bottom,
      },
      deviceMarginBottom: { marginBottom: Math.max(0, Dimensions.primarySpacing - bottom) },
      modalBackground,
    }),
    [bottom],
  );
}

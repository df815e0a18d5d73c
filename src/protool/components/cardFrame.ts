import type { ViewStyle } from "react-native";
import { useTheme } from "src/kit";
import { Dimensions } from "src/theme";

/** The outline that the business tool's cards share. */
export const useCardFrame = (): ViewStyle => ({
  borderWidth: 1,
  borderColor: useTheme()["border-basic-color-4"],
  borderRadius: Dimensions.primaryBorderRadius,
  overflow: "hidden",
});

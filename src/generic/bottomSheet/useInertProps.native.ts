import type { Ref } from "react";
import type { View, ViewProps } from "react-native";

export const useInertProps = (
  isInert: boolean,
  _takesFocus?: boolean | "back",
): ViewProps & { ref?: Ref<View> } => ({
  accessibilityElementsHidden: isInert,
  importantForAccessibility: isInert ? "no-hide-descendants" : "auto",
});

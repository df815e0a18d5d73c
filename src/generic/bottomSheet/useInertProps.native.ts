import type { Ref } from "react";
import type { View, ViewProps } from "react-native";

export const useInertProps = (
  isInert: boolean,
  _takesFocus?: boolean | "back",
): ViewProps & { ref?: Ref<View> } => ({
  // Else the phone hangs everything inside into another view at each change, and the field in use loses its keyboard.
  collapsable: false,
  accessibilityElementsHidden: isInert,
  importantForAccessibility: isInert ? "no-hide-descendants" : "auto",
});

import type { ViewStyle } from "react-native";

/** Maps aren't mirrored. Browsers take left and right as they are written. */
export const unmirrored: ViewStyle = {};

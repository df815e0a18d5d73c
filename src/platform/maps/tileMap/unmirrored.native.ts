import type { ViewStyle } from "react-native";

/** Phones exchange left and right in Arabic, but for views that say otherwise. */
export const unmirrored: ViewStyle = { direction: "ltr" };

import type { ViewStyle } from "react-native";

/**
 * A list that begins at its bottom. The browser's scroller counts from there, so that nothing in sight moves when older rows
 * come, and the page keeps them in reading order.
 */
export const fromBottom: { scroller: ViewStyle; content?: ViewStyle; part?: ViewStyle } = {
  scroller: { flexDirection: "column-reverse" },
  content: { justifyContent: "flex-end" },
};

export const inPageOrder = <Part>(parts: readonly Part[]): Part[] => [...parts].reverse();

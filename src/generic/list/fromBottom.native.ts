import type { ViewStyle } from "react-native";

const upsideDown: ViewStyle = { transform: [{ scaleY: -1 }] };

/** Phones turn the list upside down, and each of its parts back. */
export const fromBottom: { scroller: ViewStyle; content?: ViewStyle; part?: ViewStyle } = {
  scroller: upsideDown,
  part: upsideDown,
};

export const inPageOrder = <Part>(parts: readonly Part[]): Part[] => [...parts];

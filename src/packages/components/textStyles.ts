import { StyleSheet } from "react-native";

export const textStyles = StyleSheet.create({
  centred: { textAlign: "center" },
  struck: { textDecorationLine: "line-through" },
  capitals: { textTransform: "uppercase" },
  /** Takes the free width of its row and wraps. */
  filling: { flex: 1 },
});

/** For `HighlightedText`: a paragraph whose emphasis has the same size. */
export const paragraphWithEmphasis = {
  textProps: { category: "p2" },
  highlightedTextProps: { category: "s2" },
} as const;

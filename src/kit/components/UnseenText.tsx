import { StyleSheet } from "react-native";
import type { TextProps } from "../types";
import { Text } from "./Text";

/** Tells a screen reader what the eye sees from the place or the colour of things. */
export const UnseenText = (props: TextProps) => <Text {...props} style={styles.unseen} />;

const styles = StyleSheet.create({
  // A pixel of a letter would show otherwise.
  unseen: { position: "absolute", width: 1, height: 1, overflow: "hidden", color: "transparent" },
});

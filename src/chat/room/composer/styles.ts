import { StyleSheet } from "react-native";
import { MIN_INPUT_HEIGHT } from "../constants";

export const composerStyles = StyleSheet.create({
  /** As high as a field of one line, beside which it stands. */
  button: { width: 32, height: MIN_INPUT_HEIGHT, alignItems: "center", justifyContent: "center" },
});

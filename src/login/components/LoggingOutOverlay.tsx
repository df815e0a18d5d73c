import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { LoadingWithText } from "src/generic/states";
import { useTheme } from "src/kit";
import { useIsLoggingOut } from "../hooks";

/** Covers the screen and takes every press while the session ends. */
export function LoggingOutOverlay() {
  const { white } = useTheme();
  return useIsLoggingOut() ? (
    <LoadingWithText text={_("Logging out")} style={styles.cover} textStyle={{ color: white }} />
  ) : null;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: "rgba(0, 0, 0, 0.8)" },
});

import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Spinner, useTheme } from "src/kit";
import { LoadingWithText } from "./Loading";

/** Covers what is being worked on. */
export function LoadingOverlay() {
  return (
    <View {...addTestID("loadingOverlay")} style={styles.overlay}>
      <Spinner size="medium" />
    </View>
  );
}

export function LoadingOverlayWithText({ loadingText }: { loadingText: string }) {
  const { white } = useTheme();
  return <LoadingWithText text={loadingText} style={styles.overlay} textStyle={{ color: white }} />;
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0, 0, 0, 0.64)",
  },
});

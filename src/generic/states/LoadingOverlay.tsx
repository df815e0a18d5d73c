import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Spinner, useAnnouncement, useTheme } from "src/kit";
import { LoadingWithText } from "./Loading";

/** Covers what is being worked on. */
export function LoadingOverlay() {
  useAnnouncement(_("Loading..."));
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

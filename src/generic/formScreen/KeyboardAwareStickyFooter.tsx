import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { addTestID } from "src/core";
import { Layout, type LayoutProps } from "src/kit";
import { useCoveredHeight } from "../layout";

/** Keeps its content at the bottom edge, or just above the keyboard. */
export function KeyboardAwareStickyFooter({ style, ...props }: LayoutProps) {
  const { bottom: inset } = useSafeAreaInsets();
  const bottom = Math.max(0, useCoveredHeight() - inset);
  return (
    <Layout
      {...props}
      {...addTestID("keyboardAwareStickyFooterContainer")}
      style={[styles.footer, style, { bottom }]}
    />
  );
}

const styles = StyleSheet.create({ footer: { position: "absolute", start: 0, end: 0 } });

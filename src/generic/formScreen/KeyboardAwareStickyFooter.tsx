import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { addTestID } from "src/core";
import { Layout, type LayoutProps } from "src/kit";
import { keyboard } from "src/platform/keyboard";
import { system } from "src/platform/system";

/** An Android window shrinks above the keyboard and takes its bottom edge along. */
function useKeyboardOffset(): number {
  const { bottom: inset } = useSafeAreaInsets();
  const [offset, setOffset] = useState(0);
  useEffect(() => {
    if (!system.isIOS) {
      return;
    }
    const stopShow = keyboard.onShow(({ height }) => setOffset(height - inset));
    const stopHide = keyboard.onHide(() => setOffset(0));
    return () => {
      stopShow();
      stopHide();
    };
  }, [inset]);
  return offset;
}

/** Keeps its content at the bottom edge, or just above the keyboard. */
export function KeyboardAwareStickyFooter({ style, ...props }: LayoutProps) {
  const bottom = useKeyboardOffset();
  return (
    <Layout
      {...props}
      {...addTestID("keyboardAwareStickyFooterContainer")}
      style={[styles.footer, style, { bottom }]}
    />
  );
}

const styles = StyleSheet.create({ footer: { position: "absolute", start: 0, end: 0 } });

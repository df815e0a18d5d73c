import { type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useFocusTrap } from "./focusTrap";

/** Takes the focus when it appears, keeps it while it stands, and gives it back when it goes. */
export function FocusArea({ children }: { children: ReactNode }) {
  const ref = useRef<View>(null);
  useFocusTrap(ref);
  return (
    <View ref={ref} tabIndex={-1} style={styles.area}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, outlineWidth: 0, pointerEvents: "box-none" },
});

import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "src/kit";
import { Dimensions } from "src/theme";

interface VerticalProgressPointsProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One step of a timeline. Steps one under the other join their lines. */
export function VerticalProgressPoints({ children, style }: VerticalProgressPointsProps) {
  const theme = useTheme();
  const color = { backgroundColor: theme.blue_05 };
  return (
    <View style={[styles.step, style]}>
      <View style={styles.timeline}>
        <View style={[styles.point, color]} />
        <View style={[styles.line, color]} />
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const POINT = 16;

const styles = StyleSheet.create({
  step: { flexDirection: "row" },
  timeline: { width: POINT },
  point: { width: POINT, height: POINT, borderRadius: POINT / 2 },
  line: { flex: 1, width: 1, marginStart: 7 },
  content: { flex: 1, marginStart: Dimensions.primarySpacing, paddingBottom: Dimensions.sectionSpacing },
});

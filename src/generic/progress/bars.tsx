import type { ReactNode } from "react";
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _ } from "src/core";
import { useTheme } from "src/kit";
import { Dimensions } from "src/theme";

interface TrackProps {
  width: number;
  maxValue: number;
  value: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Track({ width, maxValue, value, style, children }: TrackProps) {
  const theme = useTheme();
  return (
    <View
      role="progressbar"
      aria-label={_("Progress")}
      aria-valuemin={0}
      aria-valuemax={maxValue}
      aria-valuenow={Math.min(value, maxValue)}
      style={[styles.track, { width, backgroundColor: theme.grey_02 }, style]}
    >
      {children}
    </View>
  );
}

/** How much of the total is used, from 0 to 1; a total of 0 counts as unused. */
const shareOf = (value: number, maxValue: number): number =>
  maxValue > 0 ? Math.max(0, Math.min(value / maxValue, 1)) : 0;

interface ProgressBarProps {
  maxValue: number;
  currentValue: number;
  width: number;
  style?: StyleProp<ViewStyle>;
}

export function ProgressBar({ maxValue, currentValue, width, style }: ProgressBarProps) {
  const theme = useTheme();
  const filled = shareOf(currentValue, maxValue) * width;
  return (
    <Track width={width} maxValue={maxValue} value={currentValue} style={style}>
      <View style={[styles.filled, { width: filled, backgroundColor: theme.grey_04 }]} />
    </Track>
  );
}

interface ProgressSegment {
  value: number;
  /** Differs from those of the other segments. */
  fill: ColorValue;
}

interface MultipleValuesProgressBarProps {
  maxValue: number;
  values: readonly ProgressSegment[];
  width: number;
  style?: StyleProp<ViewStyle>;
}

/** Several shares of one total, side by side. */
export function MultipleValuesProgressBar({
  maxValue,
  values,
  width,
  style,
}: MultipleValuesProgressBarProps) {
  const total = values.reduce((sum, { value }) => sum + value, 0);
  return (
    <Track width={width} maxValue={maxValue} value={total} style={[styles.segments, style]}>
      {values.map(({ value, fill }) => (
        <View
          key={String(fill)}
          style={[styles.segment, { width: shareOf(value, maxValue) * width, backgroundColor: fill }]}
        />
      ))}
    </Track>
  );
}

const styles = StyleSheet.create({
  track: {
    height: Dimensions.secondarySpacing,
    borderRadius: Dimensions.primaryBorderRadius,
    overflow: "hidden",
  },
  filled: { height: "100%", borderRadius: Dimensions.primaryBorderRadius },
  segments: { flexDirection: "row", gap: 2 },
  segment: { height: "100%", flexShrink: 0 },
});

import { memo } from "react";
import { StyleSheet } from "react-native";
import Animated from "react-native-reanimated";
import { usePulse } from "src/generic";
import { Dimensions } from "src/theme";
import { type Bar, PlaceholderShapes } from "./placeholders";

const PULSE = 800;
const BARS: Bar[] = [
  [0, 0, 140, 166],
  [148, 8, "50%", 20],
  [148, 38, "40%", 20],
  [148, 148, "30%", 10],
];

export const RowListItemPlaceholder = memo(function RowListItemPlaceholder() {
  return (
    <Animated.View style={usePulse(PULSE)}>
      <PlaceholderShapes bars={BARS} style={styles.row} testID="rowListPlaceholder" />
    </Animated.View>
  );
});

const { screenWidth, elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  row: { width: screenWidth - 4 * elementSpacing, height: 166, margin: elementSpacing, borderWidth: 0 },
});

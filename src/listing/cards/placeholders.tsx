import { memo, useEffect } from "react";
import { type DimensionValue, StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from "react-native-reanimated";
import { addTestID } from "src/core";
import { useTheme, useThemedStyles } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { createFrameStyles } from "./frameStyles";
import type { Styled } from "./types";

/** A negative `top` counts from the bottom edge. */
type Bar = readonly [start: DimensionValue, top: number, width: DimensionValue, height: DimensionValue];

interface ShapesProps extends Styled {
  bars: readonly Bar[];
  testID?: string;
}

function Shapes({ bars, style, testID = "cardListPlaceholder" }: ShapesProps) {
  const { frame } = useThemedStyles(createFrameStyles);
  const backgroundColor = useTheme()["background-basic-color-3"];
  return (
    <View aria-busy style={[frame, style]} {...addTestID(testID)}>
      {bars.map(([start, top, width, height]) => (
        <View
          key={`${start}-${top}`}
          style={[styles.bar, top < 0 ? { bottom: -top } : { top }, { start, width, height, backgroundColor }]}
        />
      ))}
    </View>
  );
}

/** The caller's style may give another size than the placeholder's own. */
const createPlaceholder = (baseHeight: number, numberOfLines: number, bars: readonly Bar[]) =>
  memo(function CardPlaceholder({ style }: Styled) {
    const height = useAdjustedSize(baseHeight, { numberOfLines });
    return <Shapes bars={bars} style={[{ height }, style]} />;
  });

export const FullScreenCardPlaceholder = createPlaceholder(460, 6, [
  [0, 0, "100%", 240],
  [8, 250, "60%", 18],
  [8, 278, "90%", 18],
  [8, 310, "70%", 14],
  [8, 340, "40%", 14],
  [8, 360, "25%", 14],
  [8, 390, "100%", 2],
  [8, 400, "25%", 40],
  ["35%", 400, "25%", 40],
  ["70%", 400, "25%", 40],
]);

const TILE_PICTURE: Bar = [0, 0, "100%", 106];
const TILE_HEAD: Bar[] = [TILE_PICTURE, [8, 114, "60%", 18], [8, 138, "90%", 18]];
const tileFoot = (top: number): Bar[] => [[8, top, "40%", 14], [8, top + 18, "20%", 14]];

export const LargeVerticalListItemPlaceholder = createPlaceholder(230, 5, [...TILE_HEAD, ...tileFoot(188)]);
export const MediumVerticalListItemPlaceholder = createPlaceholder(206, 5, [...TILE_HEAD, ...tileFoot(164)]);
export const SmallVerticalListItemPlaceholder = createPlaceholder(200, 5, [TILE_PICTURE, [8, 114, "80%", 18], ...tileFoot(158)]);

const createRowPlaceholder = (height: number, bars: readonly Bar[]) =>
  createPlaceholder(height, 5, [[0, 0, 128, "100%"], [136, 8, 104, 18], ...bars, [136, -8, 50, 14]]);

const ROW_TITLE: Bar = [136, 34, 200, 36];
const ROW_LOCATION: Bar = [136, 78, 140, 14];

export const GiantHorizontalListItemPlaceholder = createRowPlaceholder(213, [[136, 36, 200, 36], [136, 82, 140, 14], [136, 112, 154, 14]]);
export const LargeHorizontalListItemPlaceholder = createRowPlaceholder(192, [ROW_TITLE, ROW_LOCATION, [136, 100, 154, 14]]);
export const MediumHorizontalListItemPlaceholder = createRowPlaceholder(162, [ROW_TITLE, ROW_LOCATION]);
export const SmallHorizontalListItemPlaceholder = createRowPlaceholder(138, [ROW_TITLE]);

const CARD_BARS: Bar[] = [[0, 0, "100%", 141], [4, 150, "70%", 20], [4, 200, "60%", 16]];

export const CardListItemPlaceholder = memo(function CardListItemPlaceholder({ style }: Styled) {
  return <Shapes bars={CARD_BARS} style={[styles.card, style]} />;
});

const ROW_BARS: Bar[] = [[0, 0, 140, 166], [148, 8, "50%", 20], [148, 38, "40%", 20], [148, 148, "30%", 10]];
const PULSE = { duration: 800 };

export const RowListItemPlaceholder = memo(function RowListItemPlaceholder() {
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.value = withRepeat(withTiming(0.5, PULSE), -1, true);
  }, [opacity]);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View style={pulse}>
      <Shapes bars={ROW_BARS} style={styles.row} testID="rowListPlaceholder" />
    </Animated.View>
  );
});

const { screenWidth, elementSpacing, borderRadius } = Dimensions;

const styles = StyleSheet.create({
  bar: { position: "absolute", borderRadius },
  card: { minWidth: 0.47 * screenWidth, height: 290, margin: elementSpacing, borderWidth: 0 },
  row: { width: screenWidth - 4 * elementSpacing, height: 166, margin: elementSpacing, borderWidth: 0 },
});

import { memo } from "react";
import { type DimensionValue, StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { useTheme, useThemedStyles } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { createFrameStyles } from "./frameStyles";
import type { Styled } from "./types";

/** A negative `top` counts from the bottom edge. */
export type Bar = readonly [
  start: DimensionValue,
  top: number,
  width: DimensionValue,
  height: DimensionValue,
];

interface ShapesProps extends Styled {
  bars: readonly Bar[];
  testID?: string;
}

export function PlaceholderShapes({ bars, style, testID = "cardListPlaceholder" }: ShapesProps) {
  const { frame } = useThemedStyles(createFrameStyles);
  const backgroundColor = useTheme()["background-basic-color-3"];
  return (
    <View aria-busy style={[frame, style]} {...addTestID(testID)}>
      {bars.map(([start, top, width, height]) => (
        <View
          key={`${start}-${top}`}
          style={[
            styles.bar,
            top < 0 ? { bottom: -top } : { top },
            { start, width, height, backgroundColor },
          ]}
        />
      ))}
    </View>
  );
}

interface Outline {
  height: number;
  numberOfLines: number;
  bars: readonly Bar[];
}

/** The caller's style may give another size than the outline's own. */
const CardOutline = memo(function CardOutline({ height, numberOfLines, bars, style }: Outline & Styled) {
  return (
    <PlaceholderShapes bars={bars} style={[{ height: useAdjustedSize(height, { numberOfLines }) }, style]} />
  );
});

const FULL_SCREEN: Outline = {
  height: 460,
  numberOfLines: 6,
  bars: [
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
  ],
};

const tile = (height: number, head: readonly Bar[], footTop: number): Outline => ({
  height,
  numberOfLines: 5,
  bars: [[0, 0, "100%", 106], ...head, [8, footTop, "40%", 14], [8, footTop + 18, "20%", 14]],
});
const TILE_HEAD: Bar[] = [
  [8, 114, "60%", 18],
  [8, 138, "90%", 18],
];
const LARGE_TILE = tile(230, TILE_HEAD, 188);
const MEDIUM_TILE = tile(206, TILE_HEAD, 164);
const SMALL_TILE = tile(200, [[8, 114, "80%", 18]], 158);

const row = (height: number, ...middle: Bar[]): Outline => ({
  height,
  numberOfLines: 5,
  bars: [[0, 0, 128, "100%"], [136, 8, 104, 18], ...middle, [136, -8, 50, 14]],
});
const GIANT_ROW = row(213, [136, 36, 200, 36], [136, 82, 140, 14], [136, 112, 154, 14]);
const LARGE_ROW = row(192, [136, 34, 200, 36], [136, 78, 140, 14], [136, 100, 154, 14]);
const MEDIUM_ROW = row(162, [136, 34, 200, 36], [136, 78, 140, 14]);
const SMALL_ROW = row(138, [136, 34, 200, 36]);

export const FullScreenCardPlaceholder = (props: Styled) => <CardOutline {...FULL_SCREEN} {...props} />;
export const LargeVerticalListItemPlaceholder = (props: Styled) => <CardOutline {...LARGE_TILE} {...props} />;
export const MediumVerticalListItemPlaceholder = (props: Styled) => (
  <CardOutline {...MEDIUM_TILE} {...props} />
);
export const SmallVerticalListItemPlaceholder = (props: Styled) => <CardOutline {...SMALL_TILE} {...props} />;
export const GiantHorizontalListItemPlaceholder = (props: Styled) => (
  <CardOutline {...GIANT_ROW} {...props} />
);
export const LargeHorizontalListItemPlaceholder = (props: Styled) => (
  <CardOutline {...LARGE_ROW} {...props} />
);
export const MediumHorizontalListItemPlaceholder = (props: Styled) => (
  <CardOutline {...MEDIUM_ROW} {...props} />
);
export const SmallHorizontalListItemPlaceholder = (props: Styled) => (
  <CardOutline {...SMALL_ROW} {...props} />
);

const CARD_BARS: Bar[] = [
  [0, 0, "100%", 141],
  [4, 150, "70%", 20],
  [4, 200, "60%", 16],
];

export const CardListItemPlaceholder = memo(function CardListItemPlaceholder({ style }: Styled) {
  return <PlaceholderShapes bars={CARD_BARS} style={[styles.card, style]} />;
});

const { screenWidth, elementSpacing, borderRadius } = Dimensions;

const styles = StyleSheet.create({
  bar: { position: "absolute", borderRadius },
  card: { minWidth: 0.47 * screenWidth, height: 290, margin: elementSpacing, borderWidth: 0 },
});

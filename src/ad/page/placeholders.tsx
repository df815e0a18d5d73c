import { StyleSheet, View } from "react-native";
import { ContentPlaceholder, type PlaceholderShape } from "src/generic";
import { Dimensions } from "src/theme";
import { HeaderShade } from "./gallery/HeaderShade";

const { galleryHeight, screenHeight, screenWidth, primarySpacing, ternarySpacing } = Dimensions;

/** A line of text, `top` points below the gallery. */
const line = (top: number, width: PlaceholderShape[2], height = 14): PlaceholderShape => [
  primarySpacing,
  galleryHeight + top,
  width,
  height,
];

const detailRow = (top: number): PlaceholderShape[] => [
  line(top, "28%"),
  ["45%", galleryHeight + top, "50%", 14],
];

const TOP_OF_PAGE: PlaceholderShape[] = [
  [0, 0, "100%", galleryHeight, 0],
  line(16, "40%", 28),
  line(60, "75%", 18),
  line(94, "40%"),
  ["75%", galleryHeight + 94, "20%", 14],
  line(124, screenWidth - 2 * primarySpacing, 72),
  line(212, "25%", 18),
  ...[246, 276, 306, 336, 366].flatMap(detailRow),
];

const RESULT_ROWS = 9;
const RESULT_HEIGHT = screenHeight / RESULT_ROWS;
const RESULTS = Array.from(
  { length: RESULT_ROWS },
  (_row, index): PlaceholderShape => [
    ternarySpacing,
    ternarySpacing + index * RESULT_HEIGHT,
    screenWidth - 2 * ternarySpacing,
    RESULT_HEIGHT - ternarySpacing,
  ],
);

const BasicInfoPlaceholder = () => <ContentPlaceholder shapes={TOP_OF_PAGE} />;

/** The outline of an ad's page while a linked ad loads. */
export const AdDetailsContentPlaceholder = () => (
  <View style={styles.page}>
    <BasicInfoPlaceholder />
    <HeaderShade />
  </View>
);

/** Stands while a link is turned into results around its ad. */
export const RemarketingPagePlaceholder = () => <ContentPlaceholder shapes={RESULTS} style={styles.page} />;

const styles = StyleSheet.create({ page: { flex: 1, overflow: "hidden" } });

import { StyleSheet } from "react-native";
import { ContentPlaceholder, type PlaceholderShape } from "src/generic";
import { Dimensions } from "src/theme";

const BUY_SHAPES = [0, 270].flatMap((top): PlaceholderShape[] => [
  [0, top, 80, 80, 40],
  [120, top + 8, 104, 18],
  [120, top + 36, 200, 36],
  [0, top + 98, "100%", 70],
  [0, top + 176, "100%", 70],
]);

const APPLY_SHAPES: PlaceholderShape[] = [
  [0, 0, "60%", 24],
  ...[40, 150, 260, 370].map((top): PlaceholderShape => [0, top, "100%", 100, 8]),
];

export const BuyPackagesPlaceholders = () => (
  <ContentPlaceholder testID="buyPackagesPlaceholders" shapes={BUY_SHAPES} style={styles.inset} />
);

export const ApplyPackagesPlaceholders = () => (
  <ContentPlaceholder testID="buyPackagesPlaceholders" shapes={APPLY_SHAPES} style={styles.inset} />
);

const styles = StyleSheet.create({ inset: { marginHorizontal: Dimensions.primarySpacing } });

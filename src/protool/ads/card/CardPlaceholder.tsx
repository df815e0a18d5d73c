import { type Bar, PlaceholderShapes } from "src/listing/cards";
import { Dimensions } from "src/theme";

const BARS: Bar[] = [
  [12, 12, 76, 76],
  [100, 14, "55%", 18],
  [100, 42, "30%", 16],
  [12, 102, "60%", 14],
  [12, 128, "90%", 32],
  [12, 172, "70%", 14],
  [12, 192, "45%", 14],
  [12, -12, "44%", 36],
  ["52%", -12, "44%", 36],
];
const frame = { height: 268, marginBottom: Dimensions.primarySpacing };

export const CardPlaceholder = () => <PlaceholderShapes bars={BARS} style={frame} />;

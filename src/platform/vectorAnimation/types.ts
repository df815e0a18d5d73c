import type { StyleProp, ViewStyle } from "react-native";

export interface VectorAnimationProps {
  /** A parsed Lottie document. Plays at once and over again, scaled to fit. */
  source: object;
  style?: StyleProp<ViewStyle>;
}

import { StyleSheet } from "react-native";
import type { Theme } from "src/kit";
import { Dimensions } from "src/theme";

export const BORDER_WIDTH = 1;
export const PRESSED_OPACITY = 0.6;
export const HEART_SIZE = 18;

const { ternarySpacing, elementSpacing } = Dimensions;

/** What the cards of all layouts have in common. */
export const createFrameStyles = (theme: Theme) =>
  StyleSheet.create({
    frame: {
      borderWidth: BORDER_WIDTH,
      borderColor: theme["border-basic-color-4"],
      borderRadius: Dimensions.secondaryBorderRadius,
      backgroundColor: theme["background-basic-color-1"],
      overflow: "hidden",
    },
    elite: { borderColor: theme["elite-badge-color-1"] },
    photo: { flex: 1, width: "100%", height: "auto", backgroundColor: theme["background-basic-color-3"] },
    overPhoto: { position: "absolute", top: ternarySpacing, start: ternarySpacing },
    heart: {
      position: "absolute",
      top: ternarySpacing,
      end: ternarySpacing,
      width: HEART_SIZE,
      height: HEART_SIZE,
    },
    besideHeart: { paddingEnd: HEART_SIZE + elementSpacing },
  });

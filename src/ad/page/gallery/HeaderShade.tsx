import { StyleSheet } from "react-native";
import { LinearGradient } from "src/generic";
import { Dimensions } from "src/theme";

const SHADE = ["rgba(0,0,0, 0.7)", "rgba(0,0,0,0)"];

/** Darkens the top of the page, so that the header's white icons show. */
export const HeaderShade = () => <LinearGradient colors={SHADE} style={styles.shade} />;

const styles = StyleSheet.create({
  shade: {
    position: "absolute",
    top: 0,
    width: "100%",
    height: Dimensions.galleryHeight - 2 * Dimensions.sectionSpacing,
    pointerEvents: "none",
  },
});

import { StyleSheet, type ViewProps } from "react-native";
import { Layout, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

export const BorderedCard = ({ style, ...props }: ViewProps) => (
  <Layout {...props} style={[styles.card, { borderColor: useTheme().grey_03 }, style]} />
);

const styles = StyleSheet.create({
  card: {
    gap: Dimensions.ternarySpacing,
    padding: Dimensions.primarySpacing,
    borderWidth: 1,
    borderRadius: Dimensions.primaryBorderRadius,
  },
});

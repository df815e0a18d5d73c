import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Layout } from "src/kit";
import { Dimensions } from "src/theme";

/** Holds the content of a list's first row, from edge to edge of the screen. */
export const RecyclerListHeader = ({ children }: { children?: ReactNode }) => (
  <View style={styles.header}>
    {children}
    <Layout level="3" style={styles.strip} />
  </View>
);

const styles = StyleSheet.create({
  header: { width: Dimensions.screenWidth, marginStart: -Dimensions.elementSpacing },
  strip: { paddingTop: Dimensions.primarySpacing, marginTop: Dimensions.ternarySpacing },
});

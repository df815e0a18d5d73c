import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

export function VerticalDivider() {
  const theme = useTheme();
  return <View style={[styles.vertical, { backgroundColor: theme.grey_02 }]} />;
}

/** Stands between two ways to do the same. */
export const AlternativeSeparator = memo(function AlternativeSeparator() {
  const theme = useTheme();
  const line = <View style={[styles.line, { backgroundColor: theme.grey_03 }]} />;
  return (
    <View style={styles.row}>
      {line}
      <Text>{_("OR")}</Text>
      {line}
    </View>
  );
});

const styles = StyleSheet.create({
  vertical: { width: 1, alignSelf: "stretch" },
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
  line: { flex: 1, height: 1 },
});

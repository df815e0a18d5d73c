import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Text, type TextCategory } from "src/kit";
import { Dimensions } from "src/theme";

interface RowEntryProps {
  label: string;
  value: string;
  labelCategory?: TextCategory;
  testID?: string;
}

/** A label at the start and its value at the end. */
export const RowEntry = ({ label, value, labelCategory = "p2", testID = "rowEntry" }: RowEntryProps) => (
  <View {...addTestID(testID)} style={styles.row}>
    <Text category={labelCategory} style={styles.label}>
      {label}
    </Text>
    <Text category="s1" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    justifyContent: "space-between",
    alignItems: "baseline",
    gap: Dimensions.primarySpacing,
  },
  label: { flexShrink: 0 },
  value: { flexShrink: 1, minWidth: 0 },
});

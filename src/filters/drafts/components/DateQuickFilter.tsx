import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Dimensions } from "src/theme";
import { FilterChip } from "../../components/FilterChip";
import { createQuickRange, DateQuickOption, findQuickOption } from "../dateRange";
import type { DateRange } from "../types";

interface DateQuickFilterProps {
  selectedRange: DateRange | null;
  onItemSelected: (range: DateRange) => void;
}

const chips = [
  { option: DateQuickOption.LAST_WEEK, testID: "lastWeek", text: () => _("Last week") },
  { option: DateQuickOption.LAST_MONTH, testID: "lastMonth", text: () => _("Last month") },
  { option: DateQuickOption.LAST_3_MONTHS, testID: "last3Months", text: () => _("Last 3 months") },
  { option: DateQuickOption.LAST_YEAR, testID: "lastYear", text: () => _("Last year") },
];

/** Ranges that end today. */
export function DateQuickFilter({ selectedRange, onItemSelected }: DateQuickFilterProps) {
  const selected = findQuickOption(selectedRange);
  return (
    <View style={styles.chips}>
      {chips.map(({ option, testID, text }) => (
        <FilterChip
          key={option}
          text={text()}
          testID={testID}
          style={styles.chip}
          selected={option === selected}
          onPress={() => onItemSelected(createQuickRange(option))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: "row", flexWrap: "wrap", gap: Dimensions.secondarySpacing },
  chip: { marginStart: 0 },
});

import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Calendar } from "src/generic";
import { Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import type { DateRange } from "../types";

interface CalendarFilterProps {
  selectedRange: DateRange | null;
  /** Takes the day that was tapped. */
  onDateChange: (day: string) => void;
}

interface DateBoxProps {
  title: string;
  day?: string | null;
  testID: string;
}

function DateBox({ title, day, testID }: DateBoxProps) {
  const theme = useTheme();
  return (
    <View style={styles.half}>
      <Text category="s2">{title}</Text>
      <View style={[styles.box, { borderColor: theme["border-basic-color-4"] }]}>
        <Text category="p1" appearance={day ? "default" : "disabled"} {...addTestID(testID)}>
          {day ?? title}
        </Text>
      </View>
    </View>
  );
}

/** Any range of past days. */
export function CalendarFilter({ selectedRange, onDateChange }: CalendarFilterProps) {
  const { start, end } = selectedRange ?? {};
  return (
    <View style={styles.filter}>
      <View style={styles.boxes}>
        <DateBox title={_("Start Date")} day={start} testID="startDate" />
        <DateBox title={_("End Date")} day={end} testID="endDate" />
      </View>
      <Calendar selectedDates={[start, end].flatMap((day) => day ?? [])} onDateChange={onDateChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  filter: { gap: Dimensions.primarySpacing },
  boxes: { flexDirection: "row", gap: Dimensions.secondarySpacing },
  half: { flex: 1, gap: Dimensions.elementSpacing },
  box: {
    borderWidth: 1,
    borderRadius: Dimensions.borderRadius,
    padding: Dimensions.secondarySpacing,
  },
});

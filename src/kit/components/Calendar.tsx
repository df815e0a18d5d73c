import { addMonths } from "date-fns/addMonths";
import { eachDayOfInterval } from "date-fns/eachDayOfInterval";
import { endOfMonth } from "date-fns/endOfMonth";
import { endOfWeek } from "date-fns/endOfWeek";
import { format } from "date-fns/format";
import { isSameDay } from "date-fns/isSameDay";
import { isSameMonth } from "date-fns/isSameMonth";
import { isWithinInterval } from "date-fns/isWithinInterval";
import { startOfDay } from "date-fns/startOfDay";
import { startOfMonth } from "date-fns/startOfMonth";
import { startOfWeek } from "date-fns/startOfWeek";
import { useState } from "react";
import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { _, today, useLocale } from "src/core";
import { Touchable } from "../primitives/Touchable";
import { useStyleGetter } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { CalendarProps, CalendarRange, IconStyle } from "../types";
import { Glyph } from "./Glyph";
import { Text } from "./Text";

interface CalendarStyles {
  root: ViewStyle;
  title: TextStyle;
  icon: IconStyle;
  weekday: TextStyle;
  day: ViewStyle;
  text: TextStyle;
  band: ViewStyle;
}
const styleParts = createStyleParts<CalendarStyles>("title", "icon", "weekday", "day", "text", "band");

type GetStyles = (query: { states: Record<string, boolean> }) => CalendarStyles;

interface DayProps {
  day: Date;
  getStyles: GetStyles;
  disabled: boolean;
  selected: boolean;
  band: { start: boolean; end: boolean } | null;
  onSelect?: (date: Date) => void;
}

function Day({ day, getStyles, disabled, selected, band, onSelect }: DayProps) {
  const locale = useLocale();
  const parts = getStyles({ states: { today: isSameDay(day, today()), disabled, selected } });
  return (
    <Touchable
      accessibilityLabel={format(day, "PPPP", { locale })}
      aria-pressed={selected}
      accessibilityState={{ selected }}
      disabled={disabled}
      onPress={() => onSelect?.(day)}
      style={styles.cell}
    >
      {band && (
        <View style={[styles.band, parts.band, band.start && styles.bandStart, band.end && styles.bandEnd]} />
      )}
      <View style={[styles.day, parts.day]}>
        <Text style={[styles.centred, parts.text]}>{format(day, "d")}</Text>
      </View>
    </Touchable>
  );
}

function bandOf(day: Date, { start, end }: CalendarRange): DayProps["band"] {
  if (!start || !end || isSameDay(start, end) || end < start) {
    return null;
  }
  const [first, last] = [startOfDay(start), startOfDay(end)];
  return isWithinInterval(day, { start: first, end: last })
    ? { start: isSameDay(day, first), end: isSameDay(day, last) }
    : null;
}

interface HeaderProps {
  month: Date;
  parts: CalendarStyles;
  min?: Date;
  max?: Date;
  onChange: (month: Date) => void;
}

function Header({ month, parts, min, max, onChange }: HeaderProps) {
  const locale = useLocale();
  const isFirst = min !== undefined && startOfMonth(month) <= min;
  const isLast = max !== undefined && endOfMonth(month) >= max;
  const arrow = (name: "back" | "forward", disabled: boolean) => (
    <Touchable
      accessibilityLabel={name === "back" ? _("Previous month") : _("Next month")}
      disabled={disabled}
      activeOpacity={0.5}
      onPress={() => onChange(addMonths(month, name === "back" ? -1 : 1))}
      style={[styles.arrow, disabled && styles.faded]}
    >
      <Glyph name={name} style={parts.icon} />
    </Touchable>
  );
  return (
    <View style={styles.header}>
      {arrow("back", isFirst)}
      <Text style={[styles.centred, parts.title]} isNews>
        {format(month, "LLLL yyyy", { locale })}
      </Text>
      {arrow("forward", isLast)}
    </View>
  );
}

/** One month of days, of which one or a period can be chosen. It keeps no choice of its own. */
export function Calendar({
  date,
  range = {},
  onSelect,
  min,
  max,
  initialMonth,
  style,
  testID,
}: CalendarProps) {
  const locale = useLocale();
  const [month, setMonth] = useState(() =>
    startOfMonth(initialMonth ?? date ?? range.end ?? range.start ?? today()),
  );
  const getStyles = useStyleGetter("Calendar", styleParts);
  const parts = getStyles({});
  const chosen = [date, range.start, range.end].filter((day) => day instanceof Date);
  const days = eachDayOfInterval({
    start: startOfWeek(month, { locale }),
    end: endOfWeek(endOfMonth(month), { locale }),
  });
  const isOutside = (day: Date) =>
    (min !== undefined && day < startOfDay(min)) || (max !== undefined && day > startOfDay(max));
  return (
    <View testID={testID} style={[parts.root, style]}>
      <Header month={month} parts={parts} min={min} max={max} onChange={setMonth} />
      <View style={styles.days}>
        {days.slice(0, 7).map((day) => (
          <Text key={day.getDay()} style={[styles.cell, styles.centred, parts.weekday]}>
            {format(day, "EEEEEE", { locale })}
          </Text>
        ))}
        {days.map((day) =>
          isSameMonth(day, month) ? (
            <Day
              key={day.getTime()}
              day={day}
              getStyles={getStyles}
              disabled={isOutside(day)}
              selected={chosen.some((other) => isSameDay(other, day))}
              band={bandOf(day, range)}
              onSelect={onSelect}
            />
          ) : (
            <View key={day.getTime()} style={styles.cell} />
          ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  arrow: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  faded: { opacity: 0.3 },
  days: { flexDirection: "row", flexWrap: "wrap" },
  // Phones add in a coarser way, by which seven exact sevenths can be wider than the row.
  cell: { width: "14.28%", alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
  day: { alignItems: "center", justifyContent: "center" },
  band: { position: "absolute", start: -0.5, end: -0.5 },
  bandStart: { start: "50%" },
  bandEnd: { end: "50%" },
});

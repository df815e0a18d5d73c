import { useCallback, useState } from "react";
import { _, type DraftFiltersType, useSelector } from "src/core";
import { formatDateRange, moveRange } from "./dateRange";
import { selectDraftFilterAttributeValue } from "./selectors";
import type { DateRange, DraftFiltersRootState } from "./types";

/** The caller knows what kind of value stands under the attribute. */
export const useDraftFilterValue = <Value>(
  attribute: string,
  draftFilterName: DraftFiltersType,
): Value | null | undefined =>
  useSelector((state: DraftFiltersRootState) =>
    selectDraftFilterAttributeValue(state, { draftFilterName, attribute }),
  ) as Value | null | undefined;

export function useDateRangeDisplayValue(attribute: string, draftFilterName: DraftFiltersType): string {
  const range = useDraftFilterValue<Partial<DateRange>>(attribute, draftFilterName);
  return range ? formatDateRange(range) : _("Any");
}

/** A range that follows taps on the days of a calendar. */
export function useDateChange(initialRange: DateRange | null) {
  const [selectedDateRange, setSelectedDateRange] = useState(initialRange);
  const onDateChange = useCallback(
    (day: string) => setSelectedDateRange((range) => moveRange(range, day)),
    [],
  );
  const resetValues = useCallback(() => setSelectedDateRange(null), []);
  return { onDateChange, selectedDateRange, resetValues, setSelectedDateRange };
}

import { memo } from "react";
import { CategoryFieldUtils, type RangeValue } from "src/domain";
import { Range, type RangeProps, rangeComparator } from "src/generic";
import { toRange } from "../values";
import { type FieldFilterProps, filterMemoisation, useFieldFilter } from "./useFieldFilter";

type RangeFilterProps = FieldFilterProps & Pick<RangeProps, "captionFormatter" | "showLabels">;

export const RangeFilter = memo(function RangeFilter({ field, ...inputs }: RangeFilterProps) {
  const [value, change] = useFieldFilter(field);
  const range = toRange(value);
  const onChange = ({ min = null, max = null }: RangeValue) => {
    // Leaving an input reports its range once more.
    if (!rangeComparator(range, { min, max })) {
      change({ min, max }, `min:${min};max:${max}`);
    }
  };
  return (
    <Range
      {...inputs}
      testID={field.name}
      value={range}
      formattable={CategoryFieldUtils.isFieldFormattable(field)}
      onChange={onChange}
    />
  );
}, filterMemoisation);

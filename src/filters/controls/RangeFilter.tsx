import { memo } from "react";
import { CategoryFieldUtils, type RangeValue } from "src/domain";
import { Range, type RangeProps } from "src/generic";
import { toRange } from "../values";
import { useBoundProps } from "./useBoundProps";
import { type FieldFilterProps, filterMemoisation, useFieldFilter } from "./useFieldFilter";

type RangeFilterProps = FieldFilterProps & Pick<RangeProps, "showLabels">;

export const RangeFilter = memo(function RangeFilter({ field, showLabels }: RangeFilterProps) {
  const [value, change] = useFieldFilter(field);
  const onChange = ({ min = null, max = null }: RangeValue) => change({ min, max }, `min:${min};max:${max}`);
  return (
    <Range
      {...useBoundProps(field)}
      showLabels={showLabels}
      testID={field.name}
      value={toRange(value)}
      formattable={CategoryFieldUtils.isFieldFormattable(field)}
      onChange={onChange}
    />
  );
}, filterMemoisation);

import isEqual from "fast-deep-equal";
import type { CategoryField } from "src/domain";
import type { ChoiceValue } from "src/generic";
import { useTrackFilterChange } from "src/tracking";
import { useExistingCategoryFieldFilterValue, useSetFilterForCategoryField } from "../state";
import type { FieldValue } from "../types";

export interface FieldFilterProps {
  field: CategoryField;
}

/** Fields are flattened anew with every change of the search; a control draws anew only when its own differs. */
export const filterMemoisation = (previous: FieldFilterProps, next: FieldFilterProps): boolean =>
  isEqual(previous, next);

/** A field's value in the stored search, and the function that changes it and tracks the change. */
export function useFieldFilter(field: CategoryField) {
  const setFilter = useSetFilterForCategoryField();
  const track = useTrackFilterChange();
  const change = (value: FieldValue, tracked: string) => {
    setFilter(field, value);
    track({ value: tracked, name: field.name });
  };
  return [useExistingCategoryFieldFilterValue(field.attribute), change] as const;
}

/** The answer of a list of choices as it is tracked. */
export const describeSelection = (values: readonly ChoiceValue[]): string =>
  values.map((value) => value ?? "all").join(",") || "all";

import { ensureArray } from "src/core";
import { type CategoryField, CategoryFieldFilterType, CategoryFieldUtils, type RangeValue } from "src/domain";
import type { FieldValue } from "./types";

type Chosen = string | number;

/** A field that takes several choices keeps a list of them, also of one. */
export const correctFilterTypeValue = <Value>(
  filterType: CategoryFieldFilterType,
  value: Value,
): Value | Value[] =>
  filterType === CategoryFieldFilterType.MULTIPLE_CHOICES && !Array.isArray(value) ? [value] : value;

export const isRange = (value: unknown): value is RangeValue =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const NO_BOUNDS: RangeValue = Object.freeze({ min: null, max: null });

export const toRange = (value: FieldValue): RangeValue => (isRange(value) ? value : NO_BOUNDS);

const isChosen = (value: unknown): value is Chosen =>
  typeof value === "number" || (typeof value === "string" && value !== "");

/** The choices in a value of any form, without the null that stands for all of them. */
export const toChosenValues = (value: unknown): Chosen[] => ensureArray(value).filter(isChosen);

/** What a picker shows as selected: null stands for "Any". */
export function toSelection(value: FieldValue): (Chosen | null)[] {
  const chosen = toChosenValues(value);
  return chosen.length > 0 ? chosen : [null];
}

/** A picker's answer as its field keeps it: one value or a list. */
export function toFieldValue(field: Pick<CategoryField, "filterType">, selection: unknown): FieldValue {
  const chosen = toChosenValues(selection);
  return CategoryFieldUtils.isSingleChoiceField(field) ? (chosen[0] ?? null) : chosen;
}

/** The extra fields that set one field to a control's value. */
export const toExtraFields = (
  { attribute, filterType }: Pick<CategoryField, "attribute" | "filterType">,
  value: FieldValue,
): Record<string, FieldValue> => ({
  [attribute]: filterType === CategoryFieldFilterType.MULTIPLE_CHOICES ? toChosenValues(value) : value,
});

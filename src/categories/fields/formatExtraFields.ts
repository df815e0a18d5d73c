import {
  type CategoryField,
  CategoryFieldFilterType,
  CategoryFieldUtils,
  CategoryFieldValueType,
  type SearchFieldValue,
} from "src/domain";
import type { ExtraFieldValues } from "../types";

type Format<Display> = (value: SearchFieldValue | undefined, field: CategoryField) => Display;

export interface ExtraFieldFormatters<Display> {
  formatSingleEnumField: Format<Display>;
  formatMultipleEnumField: Format<Display>;
  formatSingleNumericField: Format<Display>;
  formatMultipleNumericField: Format<Display>;
  formatRangeField: Format<Display>;
  formatSingleDefaultField: Format<Display>;
  formatMultipleDefaultField: Format<Display>;
}

const { INTEGER, FLOAT, ENUM, ENUM_MULTIPLE } = CategoryFieldValueType;

const isNumeric = ({ valueType }: CategoryField) => valueType === INTEGER || valueType === FLOAT;

function chooseFormatter(field: CategoryField, value: unknown): keyof ExtraFieldFormatters<unknown> {
  const isFormattable = isNumeric(field) && CategoryFieldUtils.isFieldFormattable(field);
  switch (CategoryFieldUtils.getFilterType(field)) {
    case CategoryFieldFilterType.RANGE:
      return "formatRangeField";
    case CategoryFieldFilterType.MULTIPLE_CHOICES:
      // A range with choices lists them, whatever its values are.
      if (
        field.filterType === CategoryFieldFilterType.RANGE ||
        field.valueType === ENUM ||
        field.valueType === ENUM_MULTIPLE
      ) {
        return "formatMultipleEnumField";
      }
      return isFormattable ? "formatMultipleNumericField" : "formatMultipleDefaultField";
    case CategoryFieldFilterType.SINGLE_CHOICE:
      if (field.valueType === ENUM) {
        return "formatSingleEnumField";
      }
      if (field.valueType === ENUM_MULTIPLE) {
        return "formatMultipleEnumField";
      }
      return isFormattable && typeof value === "number"
        ? "formatSingleNumericField"
        : "formatSingleDefaultField";
    default:
      return "formatSingleDefaultField";
  }
}

/** Extra-field values as the given formatters show them; a value without a field or a display is left out. */
export function formatExtraFields<Display>(
  values: ExtraFieldValues,
  fields: readonly CategoryField[],
  formatters: ExtraFieldFormatters<Display>,
): Record<string, Display> {
  const displayed = Object.entries(values).flatMap(([attribute, value]) => {
    const field = fields.find((one) => one.attribute === attribute);
    if (!field) {
      return [];
    }
    const formatter = chooseFormatter(field, value);
    const isExactValue = formatter === "formatRangeField" && typeof value === "number";
    const display = formatters[formatter](isExactValue ? { min: value, max: value } : value, field);
    return display ? [[attribute, display] as const] : [];
  });
  return Object.fromEntries(displayed);
}

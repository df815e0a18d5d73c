import { _, i18n, type Translator } from "src/core";
import { type CategoryField, CategoryFieldValueType } from "src/domain";
import type { FieldRules } from "../types";

type Formatter = (bound: number, i18n: Translator) => string | null | undefined;

/** Write a bound as the message shall show it; without a text the digits show. */
export interface CategoryFieldFormatters {
  minLength?: Formatter;
  maxLength?: Formatter;
  min?: Formatter;
  max?: Formatter;
}

export type CategoryFieldBounds = Pick<
  CategoryField,
  "isMandatory" | "valueType" | "minLength" | "maxLength" | "minValue" | "maxValue"
>;

function checkNumber(value: unknown, valueType: CategoryFieldValueType): true | string {
  const isInteger = valueType === CategoryFieldValueType.INTEGER;
  const text = String(value ?? "");
  if ((!isInteger && valueType !== CategoryFieldValueType.FLOAT) || text === "") {
    return true;
  }
  if (isInteger && Number.isFinite(Number(text)) && !/^[0-9]*$/.test(text)) {
    return _("Please enter a value without decimal point.");
  }
  return /^[0-9]*\.?[0-9]+$/.test(text) || _("Please enter a valid number.");
}

export function categoryFieldRules(
  { isMandatory, valueType, minLength, maxLength, minValue, maxValue }: CategoryFieldBounds,
  formatters: CategoryFieldFormatters = {},
): FieldRules {
  const show = (bound: number, format?: Formatter) => ({ 0: format?.(bound, i18n) || bound });
  return {
    required: isMandatory && _("Field should not be empty"),
    ...(typeof minLength === "number" && {
      minLength: {
        value: minLength,
        message: _(
          "A minimum length of {0} characters is required. Please edit the field.",
          show(minLength, formatters.minLength),
        ),
      },
    }),
    ...(maxLength && {
      maxLength: {
        value: maxLength,
        message: _(
          "A maximum length of {0} characters is allowed. Please edit the field.",
          show(maxLength, formatters.maxLength),
        ),
      },
    }),
    ...(typeof minValue === "number" && {
      min: {
        value: minValue,
        message: _("Value should be at least {0}. Please edit the field.", show(minValue, formatters.min)),
      },
    }),
    ...(maxValue && {
      max: {
        value: maxValue,
        message: _("Value should be at most {0}. Please edit the field.", show(maxValue, formatters.max)),
      },
    }),
    validate: (value) => checkNumber(value, valueType),
  };
}

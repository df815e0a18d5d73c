import { useCallback } from "react";
import type { FieldValues } from "react-hook-form";
import type { CategoryField } from "src/domain";
import { useChoiceFormField, useFormField, useMultipleChoiceFormField } from "./core";
import { type CategoryFieldBounds, type CategoryFieldFormatters, categoryFieldRules } from "./rules";
import type { FieldRules, FormStore } from "./types";

type BoundCategoryField = Pick<CategoryField, "attribute"> & CategoryFieldBounds;

export function useCategoryFieldValidationRules(
  { isMandatory, valueType, minLength, maxLength, minValue, maxValue }: CategoryFieldBounds,
  formatters?: CategoryFieldFormatters,
) {
  return useCallback(
    () =>
      categoryFieldRules({ isMandatory, valueType, minLength, maxLength, minValue, maxValue }, formatters),
    [formatters, isMandatory, valueType, minLength, maxLength, minValue, maxValue],
  );
}

type ChosenValue = string | number;

/** Only the category tree knows which fields there are, so the form's own type can't tell what they hold. */
const holding = <Value>(form: unknown) => form as FormStore<Record<string, Value>>;

/** For a field in which people type. */
export const useCategoryFieldFormField = <Values extends FieldValues>(
  field: BoundCategoryField,
  form: FormStore<Values>,
  formatters?: CategoryFieldFormatters,
) => useFormField(holding<string>(form), field.attribute, useCategoryFieldValidationRules(field, formatters));

export const useCategoryFieldChoiceFormField = <Values extends FieldValues>(
  field: BoundCategoryField,
  form: FormStore<Values>,
) => useChoiceFormField(holding<ChosenValue>(form), field.attribute, useCategoryFieldValidationRules(field));

export const useCategoryMultipleChoiceFormField = <Values extends FieldValues>(
  field: BoundCategoryField,
  form: FormStore<Values>,
) =>
  useMultipleChoiceFormField(
    holding<ChosenValue[]>(form),
    field.attribute,
    useCategoryFieldValidationRules(field),
  );

/** For a choice that forms of several kinds share under one name. */
export const useNamedChoiceField = <Value, Values extends FieldValues>(
  form: FormStore<Values>,
  name: string,
  rules: () => FieldRules,
) => useChoiceFormField(holding<Value>(form), name, rules);

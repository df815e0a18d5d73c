import { useCallback } from "react";
import type { FieldValues } from "react-hook-form";
import type { CategoryField } from "src/domain";
import { useChoiceFormField, useFormField, useMultipleChoiceFormField } from "./core";
import { type CategoryFieldBounds, type CategoryFieldFormatters, categoryFieldRules } from "./rules";
import type { FieldName, FormStore } from "./types";

export type BoundCategoryField = Pick<CategoryField, "attribute"> & CategoryFieldBounds;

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

/* Which attributes there are only the category tree knows. */

export const useCategoryFieldFormField = <Values extends FieldValues>(
  field: BoundCategoryField,
  form: FormStore<Values>,
  formatters?: CategoryFieldFormatters,
) =>
  useFormField(
    form,
    field.attribute as FieldName<Values>,
    useCategoryFieldValidationRules(field, formatters),
  );

export const useCategoryFieldChoiceFormField = <Values extends FieldValues>(
  field: BoundCategoryField,
  form: FormStore<Values>,
) => useChoiceFormField(form, field.attribute as FieldName<Values>, useCategoryFieldValidationRules(field));

export const useCategoryMultipleChoiceFormField = <Values extends FieldValues>(
  field: BoundCategoryField,
  form: FormStore<Values>,
) =>
  useMultipleChoiceFormField(
    form,
    field.attribute as FieldName<Values>,
    useCategoryFieldValidationRules(field),
  );

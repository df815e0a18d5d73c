import type { LocalizationOptions } from "src/core";
import { asList } from "../lists";
import { currentLocalization, localize } from "../localization";
import type { FormattedExtraField, FormattedExtraFieldDocument } from "../types";

export interface FormattedExtraFields {
  simpleFields: FormattedExtraField<string>[];
  multipleChoiceFields: FormattedExtraField<string[]>[];
}

const isMultipleChoice = (field: FormattedExtraField): field is FormattedExtraField<string[]> =>
  Array.isArray(field.formattedValue);

const isSimple = (field: FormattedExtraField): field is FormattedExtraField<string> =>
  !isMultipleChoice(field);

export function transformFormattedExtraFieldsWithOptions(
  fields: FormattedExtraFieldDocument[] | null | undefined,
  options: LocalizationOptions,
): FormattedExtraFields {
  const localized = asList(fields).map((field): FormattedExtraField => localize(field, options));
  return {
    simpleFields: localized.filter(isSimple),
    multipleChoiceFields: localized.filter(isMultipleChoice),
  };
}

/** An ad's fields as texts in the active language, those with several values apart. */
export const transformFormattedExtraFields = (
  fields: FormattedExtraFieldDocument[] | null | undefined,
): FormattedExtraFields => transformFormattedExtraFieldsWithOptions(fields, currentLocalization());

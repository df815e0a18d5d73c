import { BRANDING, Language, type Range } from "src/core";
import {
  AdExtraFieldsKeys,
  type CategoryField,
  CategoryFieldFilterType,
  englishLabelOfCategoryField,
  type ReadableAd,
  type SearchFieldValue,
  transformFormattedExtraFieldsWithOptions,
} from "src/domain";
import { isRange, type Values } from "./values";

/* Advertisers buy words such as "Toyota", while ads and filters hold the values of choices. */

const { MAKE, MODEL, CONDITION, PETROL, FURNISHED, YEAR, ROOMS, BATHROOMS, PRICE } = AdExtraFieldsKeys;
const LABELLED = [MAKE, MODEL, CONDITION, PETROL, FURNISHED];
const LABELLED_IN_SEARCHES = [...LABELLED, YEAR, ROOMS, BATHROOMS, PRICE];

function substitute(
  values: Values,
  attributes: readonly string[],
  labelOf: (attribute: string) => unknown,
): Values {
  const labels = attributes.map((attribute) => {
    const label = labelOf(attribute) ?? null;
    return [attribute, attribute === CONDITION && typeof label === "string" ? label.toLowerCase() : label];
  });
  return { ...values, ...Object.fromEntries(labels) };
}

/** The ad's extra fields with English labels for their choices. */
export function mutateFormattedValues({ extraFields, formattedExtraFields }: ReadableAd): Values {
  if (!extraFields) {
    return {};
  }
  const { simpleFields, multipleChoiceFields } = transformFormattedExtraFieldsWithOptions(
    formattedExtraFields,
    {
      activeLanguage: Language.ENGLISH,
      primaryLanguage: BRANDING.primaryLanguage,
      isMergedIndexEnabled: BRANDING.enableMergedIndex,
    },
  );
  const fields = [...simpleFields, ...multipleChoiceFields];
  return substitute(extraFields, LABELLED, (attribute) =>
    fields.find((field) => field.attribute === attribute)?.formattedValue.toString(),
  );
}

/** People type any number: the field's bounds close an open range and cut one that is too wide. */
function withinBounds({ min, max }: Range, { minValue, maxValue }: CategoryField): Range {
  return {
    min: min && minValue !== null ? Math.max(min, minValue) : min || minValue,
    max: max && maxValue !== null ? Math.min(max, maxValue) : max || maxValue,
  };
}

/** A search's filter values with labels for their choices. */
export function mutateFieldValues(
  language: string,
  fields: readonly CategoryField[],
  values: Readonly<Record<string, SearchFieldValue | undefined>>,
): Values {
  return substitute(values, LABELLED_IN_SEARCHES, (attribute) => {
    const field = fields.find((one) => one.attribute === attribute);
    const value = values[attribute];
    const isPlainRange = field?.filterType === CategoryFieldFilterType.RANGE && field.choices.length === 0;
    return isPlainRange && isRange(value)
      ? withinBounds(value, field)
      : englishLabelOfCategoryField(language, field, value);
  });
}

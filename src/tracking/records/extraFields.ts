import { i18n } from "src/core";
import {
  AdExtraFieldsKeys,
  type CategoryField,
  englishLabelOfCategoryField,
  type SearchFieldValue,
} from "src/domain";
import type { EventParameters, ParameterValue } from "../types";

type ExtraFieldValues = Readonly<Record<string, SearchFieldValue | undefined>>;

/** Parameter and attribute. */
const PLAIN_FIELDS = [
  ["condition", "new_used"],
  ["storage", "storage"],
  ["color", "color"],
  ["brand", "make"],
  ["model", "model"],
  ["fuel_type", "petrol"],
  ["registration_city", "registration_city"],
  ["transmission", "transmission"],
  ["warranty", "warranty"],
  ["area_unit", "ft_unit"],
  ["job_type", "job_type"],
  ["job_income_type", "salary_period"],
  ["salary_min", "salary_from"],
  ["salary_max", "salary_to"],
] as const;

const RANGE_FIELDS = [
  ["year", "year"],
  ["mileage", "mileage"],
  ["price", "price"],
  ["engine_capacity", "engine_capacity"],
  ["prop_area", "ft"],
  ["prop_area", "area"],
  ["prop_bathrooms", "bathrooms"],
  ["prop_bedrooms", "rooms"],
] as const;

const LABELLED: readonly string[] = [AdExtraFieldsKeys.MAKE, AdExtraFieldsKeys.MODEL];

const toBound = (bound: number | null | undefined) => bound ?? "null";

/** A range reads "min:100;max:null". */
const toParameter = (value: SearchFieldValue | undefined): ParameterValue =>
  typeof value === "object" && value !== null && !Array.isArray(value)
    ? `min:${toBound(value.min)};max:${toBound(value.max)}`
    : value;

function getLabel(attribute: string, value: SearchFieldValue, fields: readonly CategoryField[]) {
  const field = LABELLED.includes(attribute) && fields.find((one) => one.attribute === attribute);
  return field ? englishLabelOfCategoryField(i18n.language, field, value) : undefined;
}

export function getExtraFieldsData(
  extraFields: ExtraFieldValues | null | undefined,
  fields: readonly CategoryField[],
): EventParameters {
  if (!extraFields) {
    return {};
  }
  const parameters: Record<string, ParameterValue> = {};
  for (const [name, attribute] of PLAIN_FIELDS) {
    const value = extraFields[attribute];
    parameters[name] = toParameter((value && getLabel(attribute, value, fields)) || value);
  }
  for (const [name, attribute] of RANGE_FIELDS) {
    const value = extraFields[attribute];
    if (value) {
      parameters[name] = toParameter(value);
    }
  }
  return parameters;
}

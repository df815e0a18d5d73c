import { flattenCategoryFieldChoices, getParentField } from "src/categories";
import type { ServedCategoryField } from "src/categories/types";
import { ensureArray } from "src/core";
import { CategoryFieldUtils, type ExtraFields, type ExtraFieldValue } from "src/domain";

type Fields = readonly ServedCategoryField[];

const listChoices = ({ choices }: ServedCategoryField) => Object.values(choices).flat();

/** The choices that the ad's other values leave, such as the models of its make. */
function findOffered(field: ServedCategoryField, fields: Fields, values: ExtraFields) {
  const others = fields.filter((other) => other !== field);
  const parent = getParentField(field, others);
  if (!parent) {
    return listChoices(field);
  }
  const above = ensureArray(takeOffered(parent, others, values)).map(String);
  const chosen = listChoices(parent).filter(({ value }) => above.includes(String(value)));
  return chosen.length > 0
    ? chosen.flatMap(({ id }) => flattenCategoryFieldChoices(field.choices, id))
    : flattenCategoryFieldChoices(field.choices);
}

/**
 * What a field still takes of an ad's value: choices are given up, and models move to another make. What can't be edited stays
 * as it is.
 */
export function takeOffered(
  field: ServedCategoryField,
  fields: Fields,
  values: ExtraFields,
): ExtraFieldValue {
  const { [field.attribute]: value = null } = values;
  if (listChoices(field).length === 0 || CategoryFieldUtils.isFieldDisabledForEdit(field)) {
    return value;
  }
  const offered = findOffered(field, fields, values).map((choice) => String(choice.value));
  const isOffered = (one: ExtraFieldValue) => offered.includes(String(one));
  return Array.isArray(value) ? value.filter(isOffered) : isOffered(value) ? value : null;
}

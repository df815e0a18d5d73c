import { displayPriorityComparator } from "src/core";
import { type CategoryField, type CategoryFieldChoice, CategoryFieldsConstants } from "src/domain";
import type { ExtraFieldValues, ServedCategoryField, ServedChoices } from "../types";

const isPlainList = (choices: ServedChoices): choices is CategoryFieldChoice[] => Array.isArray(choices);

const allChoicesOf = ({ choices }: ServedCategoryField): readonly CategoryFieldChoice[] => {
  if (!choices) {
    return [];
  }
  return isPlainList(choices) ? choices : Object.values(choices).flat();
};

/** Identifiers of the choices, in another field, on which this field's own depend. */
function parentChoiceIDsOf({ choices }: ServedCategoryField): ReadonlySet<string> {
  if (!choices) {
    return new Set();
  }
  const ids = isPlainList(choices)
    ? choices.flatMap(({ parentID }) => (parentID ? String(parentID) : []))
    : Object.keys(choices).filter((section) => section !== CategoryFieldsConstants.ALL);
  return new Set(ids);
}

/** The field whose value decides what this one offers, as the make does for the model. */
export function getParentField<Field extends ServedCategoryField>(
  field: ServedCategoryField,
  fields: readonly Field[],
): Field | null {
  const parentIDs = parentChoiceIDsOf(field);
  if (parentIDs.size === 0) {
    return null;
  }
  const isParent = (other: ServedCategoryField) =>
    other !== field && allChoicesOf(other).some(({ id }) => parentIDs.has(String(id)));
  return fields.find(isParent) ?? null;
}

export function flattenCategoryFieldChoices(
  choices: ServedChoices | null | undefined,
  parentChoiceID?: number | null,
): CategoryFieldChoice[] {
  if (!choices || isPlainList(choices)) {
    return choices ?? [];
  }
  const served = (choices as Record<string, CategoryFieldChoice[] | undefined>)[
    parentChoiceID ?? CategoryFieldsConstants.ALL
  ];
  return (served ?? []).map((choice) => ({ ...choice, parentID: parentChoiceID ?? null }));
}

function flattenChoiceGroups({ choiceGroups }: ServedCategoryField): CategoryField["choiceGroups"] {
  return Object.values(choiceGroups ?? {}).map(({ label, displayPriority, choices }) => ({
    label,
    displayPriority,
    choices: flattenCategoryFieldChoices(choices),
  }));
}

/** The fields with the choices that the given values leave. */
export const flattenCategoryFields = (
  fields: readonly ServedCategoryField[],
  values: ExtraFieldValues,
): CategoryField[] =>
  fields.map((field) => {
    const parent = getParentField(field, fields);
    const parentValue = parent && values[parent.attribute];
    const parentChoice =
      parent && allChoicesOf(parent).find(({ value }) => value !== null && value === parentValue);
    return {
      ...field,
      choices: [...flattenCategoryFieldChoices(field.choices, parentChoice?.id)].sort(
        displayPriorityComparator,
      ),
      choiceGroups: flattenChoiceGroups(field),
    };
  });

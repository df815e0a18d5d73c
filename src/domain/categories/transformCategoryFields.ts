import {
  displayPriorityComparatorWithAlphabeticalFallback,
  groupPriorityComparatorWithDisplayFallback,
} from "src/core";
import { asList } from "../lists";
import type { CategoryFieldChoices, CategoryFieldDocument } from "../types";

function sortChoices(choices: CategoryFieldChoices | null | undefined): CategoryFieldChoices {
  // A field that depends on no other may come with its choices as a plain list, which is in order.
  if (Array.isArray(choices)) {
    return choices;
  }
  return Object.fromEntries(
    Object.entries(choices ?? {}).map(([section, entries]) => [
      section,
      [...asList(entries)].sort(displayPriorityComparatorWithAlphabeticalFallback),
    ]),
  );
}

/** Puts the fields and the choices of each in the order in which they are shown. */
export const transformCategoryFields = (
  fields: CategoryFieldDocument[] | null | undefined,
): CategoryFieldDocument[] =>
  asList(fields)
    .map((field) => ({ ...field, choices: sortChoices(field.choices) }))
    .sort(groupPriorityComparatorWithDisplayFallback);

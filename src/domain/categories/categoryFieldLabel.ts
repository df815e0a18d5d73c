/*
 * Finds the text for a field's stored value by looking it up among the field's choices. The filter
 * type picks the route: one label, several labels joined by commas, or the value itself.
 */
import { BRANDING, ensureArray, Language, transformLocalizedField } from "src/core";
import { CategoryFieldFilterType } from "../constants";
import type { CategoryField, CategoryFieldChoice, SearchFieldValue } from "../types";

/**
 * Filter types whose value may be a list and is therefore looked up as one.
 */
const CHOSEN_FROM_SEVERAL: readonly CategoryFieldFilterType[] = [
  CategoryFieldFilterType.MULTIPLE_CHOICES,
  CategoryFieldFilterType.RANGE,
];

/** How the value of a category field reads in the language; nothing when none of its choices has the value. */
export function englishLabelOfCategoryField(
  language: string,
  field: Pick<CategoryField, "filterType" | "choices"> | null | undefined,
  value: SearchFieldValue | undefined,
): SearchFieldValue | undefined {
  // Only these count as empty; 0 and false go on to the lookup.
  if (!field || value === null || value === undefined || value === "") {
    return undefined;
  }
  const labelOf = (choice: CategoryFieldChoice): string =>
    transformLocalizedField(choice, "label", {
      activeLanguage: language,
      primaryLanguage: Language.ENGLISH,
      isMergedIndexEnabled: BRANDING.enableMergedIndex,
    }).label;

  if (field.filterType === CategoryFieldFilterType.SINGLE_CHOICE) {
    // Both sides become strings, so a value of 5 finds the choice "5".
    const chosen = field.choices.find((choice) => String(choice.value) === String(value));
    return chosen && labelOf(chosen);
  }
  if (CHOSEN_FROM_SEVERAL.includes(field.filterType)) {
    const values: readonly unknown[] = ensureArray(value);
    const labels = field.choices.filter((choice) => values.includes(choice.value)).map(labelOf);
    // Choices with an empty label are dropped before joining. If nothing is left, the empty string
    // becomes undefined, so callers have one sign for "no label".
    return labels.filter(Boolean).join(",") || undefined;
  }
  // Other filter types, such as the inline single choice, get their value back unchanged.
  return value;
}

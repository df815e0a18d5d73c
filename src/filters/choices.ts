import { useMemo } from "react";
import { type CustomI18n, useI18n } from "src/core";
import { type CategoryFieldChoice, CategoryFieldUtils } from "src/domain";

const createAllChoice = (i18n: CustomI18n): CategoryFieldChoice => ({
  key: "all",
  label: i18n._("All"),
  value: null,
  id: 0,
  displayPriority: 0,
});

/** The choices to offer: one whose priority is null never is. */
export function useFilteredChoices(
  choices: readonly CategoryFieldChoice[],
  { shouldAddAllOption = false }: { shouldAddAllOption?: boolean } = {},
): readonly CategoryFieldChoice[] {
  const i18n = useI18n();
  return useMemo(() => {
    const offered = choices.filter(({ displayPriority }) => displayPriority !== null);
    return shouldAddAllOption ? [createAllChoice(i18n), ...offered] : offered;
  }, [choices, i18n, shouldAddAllOption]);
}

type Value = CategoryFieldChoice["value"] | undefined;

/** Sums up what is chosen. */
export function useHierarchicalFilterDisplayValue(
  choices: readonly CategoryFieldChoice[],
  value: Value | readonly Value[],
  fallback?: string,
): string {
  const i18n = useI18n();
  return CategoryFieldUtils.getDisplayValueFromChoices(choices, value, fallback ?? i18n._("Any"));
}

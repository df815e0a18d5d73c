import type { Choice, ChoiceValue } from "./types";

interface SelectionRules {
  singleChoice?: boolean;
  /** "Any" is offered, and stands for an empty selection. */
  showAllOptions?: boolean;
}

/** The selection after a press on a choice; "Any" and no choice at all empty it. */
export function appendOrRemoveChoice(
  selection: readonly ChoiceValue[],
  choice: Pick<Choice, "value"> | null | undefined,
  { singleChoice = false, showAllOptions = false }: SelectionRules = {},
): ChoiceValue[] {
  const empty: ChoiceValue[] = showAllOptions ? [null] : [];
  const value = choice?.value ?? null;
  if (value === null) {
    return empty;
  }
  if (!selection.includes(value)) {
    return singleChoice ? [value] : [...selection.filter((other) => other !== null), value];
  }
  const remaining = selection.filter((other) => other !== value);
  return remaining.length > 0 ? remaining : empty;
}

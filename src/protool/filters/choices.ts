/** The choices of a filter, in the given order. */
export const toChoices = (entries: readonly (readonly [value: string, label: string | undefined])[]) =>
  entries.map(([value, label = ""], id) => ({ id, displayPriority: id, label, value }));

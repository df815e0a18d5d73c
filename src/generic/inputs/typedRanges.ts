const reports = new Set<() => void>();

/** Has `report` called before something acts on what was typed. Answers how to stop. */
export function onActOnRanges(report: () => void): () => void {
  reports.add(report);
  return () => void reports.delete(report);
}

/** A range reports some of its bounds when their field is left, but a phone's button takes no focus from a field. */
export function reportTypedRanges(): void {
  for (const report of reports) {
    report();
  }
}

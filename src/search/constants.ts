/** Commands of the screens that edit the stored search in place. */
export const DraftFiltersAction = {
  APPLY_FILTERS: "DRAFT_FILTERS/APPLY_FILTERS",
  RESET_FILTERS: "DRAFT_FILTERS/RESET_FILTERS",
  RESET_TO_DEFAULTS: "DRAFT_FILTERS/RESET_TO_DEFAULTS",
} as const;
export type DraftFiltersAction = (typeof DraftFiltersAction)[keyof typeof DraftFiltersAction];

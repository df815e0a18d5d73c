import type { DraftFiltersType } from "src/core";

/** What is chosen, by attribute; null for what was taken back. */
export type DraftFilterValues = Readonly<Record<string, unknown>>;

export interface DraftFiltersState {
  /** What is being edited. */
  draftFilters: DraftFilterValues | null;
  /** What the list is loaded with. */
  appliedFilters: DraftFilterValues | null;
}

export type DraftFiltersRootState = Readonly<Partial<Record<DraftFiltersType, DraftFiltersState>>>;

/** Days as year-month-day; a day that isn't chosen yet is null. */
export interface DateRange {
  start: string | null;
  end: string | null;
}

declare module "src/core/state/types" {
  interface RootState extends Record<DraftFiltersType, DraftFiltersState> {}
}

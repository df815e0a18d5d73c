import type { DraftSearchFiltersType } from "src/core";
import type { SearchParams } from "src/domain";
import type { SerializedFilterCollection } from "src/search/engine";

/** A search other than the main one, edited with the same controls. */
export interface DraftSearchFiltersState {
  /** What is being edited. */
  filters: SerializedFilterCollection | null;
  /** What was applied last, and what the owning screen searches with. */
  searchParams: SearchParams | null;
}

declare module "src/core/state/types" {
  interface RootState extends Record<DraftSearchFiltersType, DraftSearchFiltersState> {}
}

import type { Resource } from "src/core";
import type { SerializedFilterCollection } from "src/search/engine";

/** What the device remembers of one language's searches, newest first. */
export interface LastSearchFilters {
  freeTextSearches: readonly SerializedFilterCollection[];
  /** Searches of any kind. */
  searchHistory: readonly SerializedFilterCollection[];
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.LAST_SEARCH_FILTERS]: { data: LastSearchFilters };
  }
}

import type { SearchParams } from "../types";

export const SearchUtils = {
  /** How many filters are on, as the search screens show it. */
  computeFiltersCount: ({ extraFields, location }: SearchParams): number =>
    Object.keys(extraFields ?? {}).length + (location ? 1 : 0),
};

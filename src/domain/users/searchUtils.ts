import type { SearchParams } from "../types";

export const SearchUtils = {
  /** How many filters are on, as the search screens show it. The whole country is none. */
  computeFiltersCount: ({ extraFields, location }: SearchParams): number =>
    Object.keys(extraFields ?? {}).length + (location?.level ? 1 : 0),
};

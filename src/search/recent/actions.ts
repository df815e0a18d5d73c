import { actionsOfResource } from "src/api";
import { Resource } from "src/core";
import type { SearchParams } from "src/domain";
import type { FilterCollection } from "src/search/engine";

export const LastSearchActions = Object.freeze({
  ...actionsOfResource(Resource.LAST_SEARCH_FILTERS),
  FILTER_AND_APPEND: "LASTSEARCHFILTERS/FILTER_AND_APPEND",
  REMOVE_SEARCH: "LASTSEARCHFILTERS/REMOVE_SEARCH",
} as const);

export const rememberSearch = (filters: FilterCollection) => ({
  type: LastSearchActions.FILTER_AND_APPEND,
  data: filters.serialize(),
});

/** Without a category it forgets the text in every category. */
export const removeRecentSearch = (searchParams: Pick<SearchParams, "freeTextQuery" | "category">) => ({
  type: LastSearchActions.REMOVE_SEARCH,
  searchParams,
});

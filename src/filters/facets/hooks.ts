import { useSelector } from "src/core";
import { EXTRA_FIELDS_PREFIX, type SearchRootState, selectSearchFacets } from "src/search/engine";

/** How many choices of the field have ads; nothing while that is unknown. */
export const useSearchFacetCount = (attribute: string): number | undefined =>
  useSelector((state: SearchRootState) => selectSearchFacets(state)[EXTRA_FIELDS_PREFIX + attribute]?.length);

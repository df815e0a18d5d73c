import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { loadResource, type ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import type { Category, Location } from "src/domain";

/** Popular searches are kept by country, the top of a place's hierarchy. */
export function useLoadPopularSearches(
  reason: ResourceFetchReason,
  location: Location | null | undefined,
  category: Category | null | undefined,
): () => void {
  const dispatch = useDispatch();
  return useCallback(() => {
    if (location && category) {
      const locationID = (location.hierarchy?.[0] ?? location).id;
      dispatch(loadResource(Resource.POPULAR_SEARCHES, reason, { locationID, categoryID: category.id }));
    }
  }, [dispatch, reason, location, category]);
}

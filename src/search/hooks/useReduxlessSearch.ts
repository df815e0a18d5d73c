import { useCallback, useMemo, useState, useSyncExternalStore } from "react";
import { useDispatch } from "react-redux";
import { _, EMPTY_ARRAY, ErrorTracker, type ListLayoutType, readEach } from "src/core";
import { type SearchParams, transformLiteAd } from "src/domain";
import { useCreateFiltersFromSearchParams } from "src/filters/state";
import { Toast } from "src/generic";
import {
  type HitsEnhancer,
  type ListRow,
  useEnhancedReduxlessHits,
  useLocalHiddenAdsEnhancer,
} from "src/listing/enhancers";
import type { SearchSettings } from "src/search/engine";
import { trackAdImpressions } from "src/tracking/actions";
import { v4 as createUUID } from "uuid";
import { useFetchJob } from "./fetchJob";
import { LocalSearch } from "./localSearch";

export interface ReduxlessSearchOptions {
  enhancers?: readonly HitsEnhancer[];
  layoutType?: ListLayoutType;
  initialElements?: readonly ListRow[];
}

/** Page 1 begins a new list; without a page it fetches the next one. It tells of a failure itself and never rejects. */
function useSearchCallback(localSearch: LocalSearch) {
  const dispatch = useDispatch();
  const createFilters = useCreateFiltersFromSearchParams();
  const fetchJob = useFetchJob();
  return useCallback(
    async (params: SearchParams, settings?: SearchSettings): Promise<void> => {
      try {
        const ads = await localSearch.load(params.page, async (page, randomSeed) => {
          const response = await fetchJob(createFilters({ ...params, page }), { ...settings, randomSeed });
          return { ...response, hits: readEach(response.hits, transformLiteAd) };
        });
        if (ads) {
          dispatch(trackAdImpressions(ads, createUUID()));
        }
      } catch (error) {
        Toast.show({ type: "warning", text2: _("There was a problem while searching.") });
        ErrorTracker.captureException(error);
      }
    },
    [localSearch, dispatch, createFilters, fetchJob],
  );
}

/** A search whose results live in the component, beside the stored one. */
export function useReduxlessSearch({
  enhancers = EMPTY_ARRAY,
  layoutType,
  initialElements = EMPTY_ARRAY,
}: ReduxlessSearchOptions = {}) {
  const [localSearch] = useState(() => new LocalSearch());
  const { ads, pageNumber, ...state } = useSyncExternalStore(localSearch.subscribe, localSearch.getState);
  const withoutHiddenAds = useLocalHiddenAdsEnhancer();
  const allEnhancers = useMemo(() => [withoutHiddenAds, ...enhancers], [withoutHiddenAds, enhancers]);
  const { loading, fetchedAll } = state;
  const progress = { layoutType, loading, fetchedAll, hasFailed: Boolean(state.error) };
  return {
    ...state,
    ads: useEnhancedReduxlessHits(initialElements, ads, allEnhancers, progress),
    search: useSearchCallback(localSearch),
    nextPageNumber: pageNumber,
    isFirstPage: pageNumber === 1,
  };
}

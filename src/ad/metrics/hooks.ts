import { selectIsResourceInErrorState, useRepeatFetch } from "src/api";
import { Resource, type RootState, useAskAgain, useSelector, useStore } from "src/core";
import { selectAdByID, selectAdsMetricsData } from "../selectors";
import type { AdMetrics } from "../types";

const selectHasFailed = selectIsResourceInErrorState(Resource.AD_METRICS);

/** Without its figures an ad would seem to have had no visitors, so lost ones are asked for again. */
export function useAdMetrics(externalID: string): AdMetrics | undefined {
  const store = useStore();
  const repeat = useRepeatFetch(Resource.AD_METRICS);
  const metrics = useSelector((state: RootState) => selectAdsMetricsData(state)[externalID]);
  // One request brings the figures of a whole list: the first of its ads to ask speaks for all.
  useAskAgain(!metrics, () => selectHasFailed(store.getState()) && repeat());
  return metrics;
}

export const useAdViews = (externalID: string): number | null => useAdMetrics(externalID)?.viewCount ?? null;

export const useAdFavorites = (externalID: string): number | undefined =>
  useSelector(
    (state: RootState) =>
      selectAdByID(state, externalID)?.favoriteCount ||
      selectAdsMetricsData(state)[externalID]?.favoriteCount,
  );

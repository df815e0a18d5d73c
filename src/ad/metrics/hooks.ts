import type { RootState } from "src/core";
import { useSelector } from "src/core";
import { selectAdByID, selectAdsMetricsData } from "../selectors";
import type { AdMetrics } from "../types";

export const useAdMetrics = (externalID: string): AdMetrics | undefined =>
  useSelector((state: RootState) => selectAdsMetricsData(state)[externalID]);

export const useAdViews = (externalID: string): number | null => useAdMetrics(externalID)?.viewCount ?? null;

export const useAdFavorites = (externalID: string): number | undefined =>
  useSelector(
    (state: RootState) =>
      selectAdByID(state, externalID)?.favoriteCount ||
      selectAdsMetricsData(state)[externalID]?.favoriteCount,
  );

import { useMemo } from "react";
import { createResourceSelector } from "src/api";
import { useDefaultListLayoutType } from "src/api/settings";
import { EMPTY_ARRAY, Resource, useSelector, useStore } from "src/core";
import type { LiteAd } from "src/domain";
import { isAdRow } from "./rows";
import type { HitsEnhancer, HitsEnhancerContext, ListRow } from "./types";

const selectLocalHiddenAds = createResourceSelector(Resource.LOCAL_HIDDEN_ADS, EMPTY_ARRAY);

function createHiddenAdsEnhancer(hiddenAds: readonly string[]): HitsEnhancer {
  const hidden = new Set(hiddenAds);
  return (rows) =>
    hidden.size === 0 ? rows : rows.filter((row) => !isAdRow(row) || !hidden.has(row.externalID));
}

/** Leaves out the ads that the user has hidden on this device. */
export function useLocalHiddenAdsEnhancer(): HitsEnhancer {
  const hiddenAds = useSelector(selectLocalHiddenAds);
  return useMemo(() => createHiddenAdsEnhancer(hiddenAds), [hiddenAds]);
}

type ReduxlessHitsOptions = Pick<HitsEnhancerContext, "layoutType" | "loading" | "fetchedAll" | "hasFailed">;

/** The rows of a list whose search the screen runs by itself. */
export function useEnhancedReduxlessHits(
  initialElements: readonly ListRow[],
  hits: readonly LiteAd[],
  enhancers: readonly HitsEnhancer[],
  options: ReduxlessHitsOptions,
): ListRow[] {
  const defaultLayoutType = useDefaultListLayoutType();
  // Read without subscribing: the list draws anew when its hits change, not with every change of the store.
  const state = useStore().getState();
  const context = {
    ...options,
    state,
    initialElements,
    layoutType: options.layoutType ?? defaultLayoutType,
  };
  return enhancers.reduce<ListRow[]>((rows, enhance) => enhance(rows, context), [...hits]);
}

/** The rows of a list that shows the stored search. */
export const useEnhancedHits = (
  initialElements: readonly ListRow[],
  hits: readonly LiteAd[],
  enhancers: readonly HitsEnhancer[],
  layoutType?: HitsEnhancerContext["layoutType"],
): ListRow[] => useEnhancedReduxlessHits(initialElements, hits, enhancers, { layoutType });

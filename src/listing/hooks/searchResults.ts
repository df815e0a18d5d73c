import { useSearchHitsEnhancers } from "src/api/settings";
import type { ListLayoutType } from "src/core";
import { useSelector } from "src/core";
import { type DataProvider, useDataProvider } from "src/generic";
import { useSearchHits } from "src/search/engine";
import { type ListRow, useEnhancedHits, useLocalHiddenAdsEnhancer } from "../enhancers";
import { selectShouldShowFullScreenCardFromFilters } from "../selectors";

/** The rows of the stored search. */
export function useSearchResults(
  initialElements: readonly ListRow[],
  layoutType: ListLayoutType,
): DataProvider<ListRow> {
  const enhancers = [useLocalHiddenAdsEnhancer(), ...useSearchHitsEnhancers()];
  return useDataProvider(useEnhancedHits(initialElements, useSearchHits(), enhancers, layoutType));
}

export const useShouldShowFullScreenCard = (): boolean =>
  useSelector(selectShouldShowFullScreenCardFromFilters);

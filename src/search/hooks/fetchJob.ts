import { useCallback, useMemo } from "react";
import { useActiveIndexName, useSelector } from "src/core";
import type { LiteAdDocument } from "src/domain";
import {
  type FilterCollection,
  requireSearchBackend,
  SearchJob,
  type SearchResponse,
  SearchService,
  type SearchSettings,
} from "src/search/engine";
import { AD_LIST_SETTINGS, createRandomSeed } from "../settings";

const DEFAULT_SETTINGS: SearchSettings = { ...AD_LIST_SETTINGS, randomSeed: createRandomSeed() };

export function useSearchService(): SearchService {
  const backend = useSelector(requireSearchBackend);
  return useMemo(() => new SearchService({ backend }), [backend]);
}

type FetchJob = (
  filters: FilterCollection,
  settings?: SearchSettings,
) => Promise<SearchResponse<LiteAdDocument>>;

/** Runs one search for ads without touching the store. */
export function useFetchJob(): FetchJob {
  const service = useSearchService();
  const { ads } = useActiveIndexName();
  return useCallback(
    (filters, settings) =>
      service.fetchJob(new SearchJob(ads, filters, { ...DEFAULT_SETTINGS, ...settings })),
    [service, ads],
  );
}

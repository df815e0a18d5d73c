import type { FilterCollection } from "../filters/collection";
import type { SearchRequest, SearchResponse } from "../types";

/** The responses of a job's first pass, told apart by what they were asked for. */
export interface GroupedResponses {
  hits: readonly SearchResponse[];
  facets: SearchResponse | null;
}

/** Turns one search into requests and their responses into one. */
export interface SearchStrategy {
  /** From the position of a slot to that of its request. */
  readonly requestMapping: ReadonlyMap<number, number>;
  buildRequests(filters: FilterCollection): SearchRequest[];
  splitResponses(responses: readonly SearchResponse[]): { groupedResponses: GroupedResponses };
  /** Whether the first pass shows that the page is made up of other hits than those asked for. */
  shouldRefetch(filters: FilterCollection, responses: readonly SearchResponse[]): boolean;
  refetch(filters: FilterCollection, grouped: GroupedResponses): SearchRequest[];
  /** Whether the page lies behind the last one that has hits. */
  hitsExhausted(filters: FilterCollection, responses: readonly SearchResponse[]): boolean;
  stripHits(filters: FilterCollection, responses: readonly SearchResponse[]): SearchResponse;
  /** `grouped` are the responses of the first pass, `responses` those of the last. */
  mergeResponses(
    filters: FilterCollection,
    responses: readonly SearchResponse[],
    grouped: GroupedResponses,
  ): SearchResponse;
}

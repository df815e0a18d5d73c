/*
 * Plans a search that needs a single request and no second pass. Hits and facet counts are asked
 * for together, so the response can be handed on unchanged. The methods about refetching and
 * exhaustion give fixed answers or build the same request again.
 */
import { SearchResponseError } from "../errors";
import type { FilterCollection } from "../filters/collection";
import type { CompletedSettings } from "../settings";
import type { SearchRequest, SearchResponse } from "../types";
import { createHitsRequest } from "./requests";
import type { GroupedResponses, SearchStrategy } from "./types";

/** One request, whose response is the result. */
export class DefaultSearchStrategy implements SearchStrategy {
  readonly requestMapping: ReadonlyMap<number, number> = new Map([[0, 0]]);
  readonly #settings: CompletedSettings;
  readonly #indexName: string;

  constructor(settings: CompletedSettings, indexName: string) {
    this.#settings = settings;
    this.#indexName = indexName;
  }

  buildRequests(filters: FilterCollection): SearchRequest[] {
    return [createHitsRequest(this.#indexName, filters, this.#settings)];
  }

  splitResponses(responses: readonly SearchResponse[]): { groupedResponses: GroupedResponses } {
    // Facets are null because the counts come within the hits response.
    return { groupedResponses: { hits: responses, facets: null } };
  }

  shouldRefetch(): boolean {
    return false;
  }

  refetch(filters: FilterCollection): SearchRequest[] {
    return this.buildRequests(filters);
  }

  hitsExhausted(): boolean {
    return false;
  }

  stripHits(filters: FilterCollection, responses: readonly SearchResponse[]): SearchResponse {
    // Keeps totals and facets but drops the hits; without a response it throws, as mergeResponses
    // does.
    return { ...this.mergeResponses(filters, responses), hits: [] };
  }

  /**
   * Takes the first response and ignores any others.
   */
  mergeResponses(_filters: FilterCollection, [response]: readonly SearchResponse[]): SearchResponse {
    if (response === undefined) {
      throw new SearchResponseError("The search brought no response");
    }
    return response;
  }
}

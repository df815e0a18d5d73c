/*
 * Ties one search's index, filters and completed settings to the strategy that plans its requests.
 * The constructor picks the strategy and builds the first requests; the caller sends them and
 * hands the responses back. When shouldRefetch says so, refetch swaps in the requests of a second
 * pass, and mergeResponses then makes one response of what came. Most methods pass the job's own
 * filters on to the strategy, so the same filters apply throughout.
 */
import { SearchConfigError } from "./errors";
import { mergeFacets } from "./facets";
import type { FilterCollection } from "./filters/collection";
import { ChainedSearchStrategy } from "./planners/chained";
import { DefaultSearchStrategy } from "./planners/default";
import { createFacetsRequest } from "./planners/requests";
import { SlottedSearchStrategy } from "./planners/slotted";
import type { GroupedResponses, SearchStrategy } from "./planners/types";
import { type CompletedSettings, completeSettings } from "./settings";
import type { SearchRequest, SearchResponse, SearchSettings } from "./types";

/** One search, whatever number of requests it takes. */
export class SearchJob {
  readonly indexName: string;
  readonly filters: FilterCollection;
  readonly options: CompletedSettings;
  readonly activeSlotRule: CompletedSettings["activeSlotRule"];
  readonly usingSlots: boolean;
  /** The requests of the current pass. */
  requests: SearchRequest[];
  readonly #strategy: SearchStrategy;

  constructor(indexName: string, filters: FilterCollection, options: SearchSettings = {}) {
    this.indexName = indexName;
    this.filters = filters;
    this.options = completeSettings(options);
    this.activeSlotRule = this.options.activeSlotRule;
    // Both are needed: a named rule has no effect while activeFor is absent.
    this.usingSlots = Boolean(this.activeSlotRule && this.options.slotRules?.activeFor);
    // Must come before the requests are built, since buildRequests asks the strategy.
    this.#strategy = this.#createStrategy();
    this.requests = this.buildRequests(filters);
  }

  getStrategy(): SearchStrategy {
    return this.#strategy;
  }

  getTimeoutSeconds(): number | null | undefined {
    return this.options.timeoutSeconds;
  }

  /**
   * Works on the filters it is given and leaves the job's requests as they are.
   */
  buildRequests(filters: FilterCollection): SearchRequest[] {
    return this.#strategy.buildRequests(filters);
  }

  buildFacetsRequest(filters: FilterCollection): SearchRequest | null {
    return createFacetsRequest(this.indexName, filters, this.options);
  }

  splitResponses(responses: readonly SearchResponse[]): { groupedResponses: GroupedResponses } {
    return this.#strategy.splitResponses(responses);
  }

  shouldRefetch(responses: readonly SearchResponse[]): boolean {
    return this.#strategy.shouldRefetch(this.filters, responses);
  }

  /** Replaces the job's requests by those of the second pass. */
  refetch(responses: readonly SearchResponse[]): SearchRequest[] {
    // Expects the responses to the current requests, in their order, because they are split into
    // groups before the new requests take their place.
    this.requests = this.#strategy.refetch(this.filters, this.splitResponses(responses).groupedResponses);
    return this.requests;
  }

  hitsExhausted(responses: readonly SearchResponse[]): boolean {
    return this.#strategy.hitsExhausted(this.filters, responses);
  }

  stripHits(responses: readonly SearchResponse[]): SearchResponse {
    return this.#strategy.stripHits(this.filters, responses);
  }

  mergeResponses(responses: readonly SearchResponse[], grouped: GroupedResponses): SearchResponse {
    return this.#strategy.mergeResponses(this.filters, responses, grouped);
  }

  /**
   * Combined facets are added after merging; a response without facets comes back as the same
   * object.
   */
  mergeResponseFacets(response: SearchResponse): SearchResponse {
    const schema = this.options.facetsMergeSchema;
    return response.facets ? { ...response, facets: mergeFacets(response.facets, schema) } : response;
  }

  #createStrategy(): SearchStrategy {
    if (this.usingSlots && this.options.chainGroups) {
      throw new SearchConfigError("Chains and slots cannot be used at the same time");
    }
    if (this.usingSlots) {
      return new SlottedSearchStrategy(this.options, this.indexName);
    }
    // Chain groups count as given even when their list is empty, since an empty list inside the
    // object leaves it truthy.
    const Strategy = this.options.chainGroups ? ChainedSearchStrategy : DefaultSearchStrategy;
    return new Strategy(this.options, this.indexName);
  }
}

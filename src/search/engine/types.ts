import type { RootState } from "src/core";
import type { LiteAd } from "src/domain";
import type {
  ElasticSuggestMode,
  KnownSearchBackendName,
  SearchRequestFacetType,
  SearchRequestOrder,
  SearchRequestSortType,
  SlotBorrowStrategy,
} from "./constants";
import type { FilterCollection } from "./filters/collection";
import type { SerializedFilter, SerializedFilterCollection } from "./filters/types";

export interface SortAttribute {
  name: string;
  order: SearchRequestOrder;
}

/** Its `key` names the order, as in "desc-creation". */
export type SortOption =
  | {
      type: typeof SearchRequestSortType.ATTRIBUTES | typeof SearchRequestSortType.CONSTANT_SCORE;
      key: string;
      attributes: readonly SortAttribute[];
    }
  | { type: typeof SearchRequestSortType.RANDOM; key: string }
  | {
      type: typeof SearchRequestSortType.GEO_DISTANCE;
      key: string;
      attribute: SortAttribute & { value: readonly [lat: number, lng: number]; unit: "m" };
    };

/** An attribute, or with `exact` false every attribute whose name begins so. */
export interface AttributeMatch {
  attribute: string;
  exact: boolean;
}

export interface FacetRequest {
  type: (typeof SearchRequestFacetType)[keyof typeof SearchRequestFacetType];
  /** The name under which the counts come back. */
  attribute: string;
  /** Complex facets count the values of this attribute. */
  uniqueAttribute?: string;
  size?: number | null;
  filters?: readonly SerializedFilter[];
  includedFilterAttributes?: readonly AttributeMatch[];
  excludedFilterAttributes?: readonly AttributeMatch[];
}

export interface FacetCount {
  /** Complex facets only: the value of the unique attribute. */
  key?: string | number;
  value: string | number;
  count: number;
}

export type SearchFacets = Record<string, readonly FacetCount[]>;

export interface FuzzySettings {
  active?: boolean;
  /** Wrong letters forgiven in a long word. */
  fuzziness?: number;
  /** Two swapped letters count as one wrong letter. */
  transpositions?: boolean;
}

export interface SuggestRequest {
  mode: ElasticSuggestMode;
  attribute: string;
  query: string;
  length: number;
  fuzzy?: FuzzySettings | false;
  contexts?: Record<string, readonly string[]>;
  skipDuplicates?: boolean;
}

interface CollapseOptions {
  /** Among documents with the same value of this attribute, only the first is a hit. */
  attribute?: string;
}

/** "*" asks for whole documents. */
export type AttributeList = "*" | readonly string[];

/** One query to one index. */
export interface SearchRequest {
  indexName: string;
  filters: FilterCollection;
  hitsPerPage: number;
  facets?: readonly FacetRequest[];
  maxValuesPerFacet?: number;
  exhaustiveNbHits?: boolean | number;
  attributesToRetrieve?: AttributeList;
  attributesToHighlight?: readonly string[];
  sort?: SortOption | null;
  randomSeed?: number;
  collapseOptions?: CollapseOptions;
  suggest?: SuggestRequest;
}

/** Fragments of a highlighted attribute, with "<em>" and "</em>" around what matched. */
export type HighlightResult = Record<string, { value: string }[]>;

/** What the search adds to each document. */
export interface HitDetails {
  _highlightResult?: HighlightResult;
  /** The position of the request that found the hit. */
  requestIndex?: number;
}

/** A document of an index, as far as it is known here. */
export type SearchHit = Record<string, unknown> & HitDetails;

export interface SearchResponse<Hit = SearchHit> {
  hits: Hit[];
  nbHits: number;
  nbPages: number;
  /** Whether `nbHits` is exact; absent means it is. */
  exhaustiveNbHits?: boolean;
  facets?: SearchFacets;
  suggestions?: Hit[];
}

/** Places on a page, one number for each slot. */
export type SlotShares = readonly number[];

export interface SearchSlot {
  filters?: readonly SerializedFilter[];
  /** Whether the slot's hits count in the total. */
  counted?: boolean;
  sort?: SortOption | null;
}

export interface SlotRule {
  hitsPerSlot: SlotShares | ((page: number) => SlotShares);
  slots: readonly SearchSlot[];
  borrowStrategy?: SlotBorrowStrategy;
}

export interface SlotRules {
  /** The indexes whose results come in slots. */
  activeFor?: readonly string[] | null;
  default?: SlotRule;
}

interface ChainGroups {
  /** Hits of the first group come first, then those of the second, and so on. */
  groups: readonly { filters: readonly SerializedFilter[] }[];
}

/** Adds the counts of several facets up under a new name. */
export type FacetsMergeSchema = Record<string, readonly string[]>;

export interface SearchSettings {
  hitsPerPage?: number | null;
  maxValuesPerFacet?: number | null;
  facets?: readonly FacetRequest[] | null;
  exhaustiveNbHits?: boolean | number | null;
  attributesToRetrieve?: AttributeList | null;
  attributesToHighlight?: readonly string[] | null;
  sort?: SortOption | null;
  randomSeed?: number | null;
  /** The last page that lists ask for. */
  maxPageAllowed?: number | null;
  collapseOptions?: CollapseOptions | null;
  activeSlotRule?: "default" | null;
  slotRules?: SlotRules | null;
  chainGroups?: ChainGroups | null;
  /** Leaves the places of a short slot empty instead of giving them to others. */
  ignoreNotEnoughHits?: boolean | null;
  facetsMergeSchema?: FacetsMergeSchema | null;
  timeoutSeconds?: number | null;
}

export interface SearchOptions {
  timeoutSeconds?: number | null;
}

export interface FacetSearchQuery {
  indexName: string;
  filters: FilterCollection;
  attribute: string;
  size?: number;
}

export interface SearchBackend {
  /** One response for each request, in their order. */
  search<Hit = SearchHit>(
    requests: readonly SearchRequest[],
    options?: SearchOptions,
  ): Promise<SearchResponse<Hit>[]>;
  /** The values of one attribute among the documents that match. */
  facetSearch(query: FacetSearchQuery): Promise<readonly FacetCount[]>;
}

export interface ElasticBackendOptions {
  url: string;
  /** User name and password, joined by a colon. */
  credentials: string;
}

export type SearchBackendOptions = Partial<Record<KnownSearchBackendName, ElasticBackendOptions>>;

/** The settings of the last search that began at page 1. */
export interface StoredSearchSettings extends SearchSettings {
  enabled?: boolean;
  fallbackIndexActive?: boolean;
  /** Ads made after this time are marked as new. */
  newAdTimestamp?: number;
}

export interface SearchState {
  filters: SerializedFilterCollection;
  settings: StoredSearchSettings;
  content: Partial<SearchResponse<LiteAd>> | null;
  /** Results and counts load apart, so that the end of one says nothing about the other. */
  awaitsHits: boolean;
  awaitsFacets: boolean;
  loaded: boolean;
  /** Whether the last page asked for could not be fetched. */
  hasFailed: boolean;
  /** How many fetches have begun. */
  fetchCount: number;
  indexName: string | null;
  activeBackendName: KnownSearchBackendName | null;
  backendOptions: SearchBackendOptions;
  appId?: string;
  apiKey?: string;
}

export type SearchRootState = Pick<RootState, "algolia">;

declare module "src/core/state/types" {
  interface RootState {
    algolia: SearchState;
  }
}

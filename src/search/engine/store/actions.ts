/*
 * Describes every change to the search store as one union of actions and builds most of them
 * through small creators without side effects. A fetch is a pair of actions: `beginFetch` is
 * followed by `setContent`, `appendResults` or `failFetch`, and `beginFacetsFetch` by `setFacets`.
 * Some actions, such as `INIT` and `CLEAR`, are part of the union but have no creator here.
 */
import type { LiteAd } from "src/domain";
import { type KnownSearchBackendName, SearchActions } from "../constants";
import type { FilterCollection } from "../filters/collection";
import type {
  SearchBackendOptions,
  SearchFacets,
  SearchResponse,
  SearchSettings,
  SlotRules,
  StoredSearchSettings,
} from "../types";

/**
 * Partial, because an action may bring only some fields: `failFetch` sends nothing but an empty
 * list of hits.
 */
export type SearchContent = Partial<SearchResponse<LiteAd>>;

/**
 * `type` tells the members apart, so a check on it narrows an action to its own fields. An action
 * added here can be named in `ActionOf` by its key in `SearchActions`.
 */
export type SearchAction =
  | {
      type: typeof SearchActions.INIT;
      appId?: string;
      apiKey?: string;
      indexName: string;
      filters?: FilterCollection;
    }
  | { type: typeof SearchActions.SET_ACTIVE_BACKEND; name: KnownSearchBackendName }
  | { type: typeof SearchActions.SET_BACKEND_OPTIONS; options: SearchBackendOptions }
  | { type: typeof SearchActions.SET_INDEX; indexName: string }
  | { type: typeof SearchActions.SET_SETTINGS; settings: StoredSearchSettings }
  | { type: typeof SearchActions.SEARCH; filters: FilterCollection; indexName?: string | null }
  | { type: typeof SearchActions.CLEAR; filters?: FilterCollection }
  | { type: typeof SearchActions.REMOVE_FILTER }
  | { type: typeof SearchActions.FETCH; facetsOnly?: boolean }
  | { type: typeof SearchActions.STORE_RESULTS; content: SearchContent | null }
  | { type: typeof SearchActions.APPEND_RESULTS; content: SearchContent; hasFailed?: boolean }
  | { type: typeof SearchActions.SET_SLOT_RULES; slotRules: SlotRules | null }
  | { type: typeof SearchActions.SET_FALLBACK_INDEX_ACTIVE; active: boolean }
  | { type: typeof SearchActions.SET_ENABLED; enabled: boolean }
  | { type: typeof SearchActions.SET_FACETS; facets: SearchFacets; fetchCount: number };

/**
 * Picks the member of the union whose `type` belongs to the given key: `ActionOf<"FETCH">` is the
 * one with the optional `facetsOnly`. As a return type it makes the compiler reject a creator that
 * forgets a required field or adds a foreign one.
 */
type ActionOf<Name extends keyof typeof SearchActions> = Extract<
  SearchAction,
  { type: (typeof SearchActions)[Name] }
>;

export const setSettings = (settings: SearchSettings): ActionOf<"SET_SETTINGS"> => ({
  type: SearchActions.SET_SETTINGS,
  settings,
});

/** Stores the filters without fetching anything. */
export const setFilters = (filters: FilterCollection): ActionOf<"SEARCH"> => ({
  type: SearchActions.SEARCH,
  filters,
});

export const setActiveBackend = (name: KnownSearchBackendName): ActionOf<"SET_ACTIVE_BACKEND"> => ({
  type: SearchActions.SET_ACTIVE_BACKEND,
  name,
});

export const setBackendOptions = (options: SearchBackendOptions): ActionOf<"SET_BACKEND_OPTIONS"> => ({
  type: SearchActions.SET_BACKEND_OPTIONS,
  options,
});

export const setIndex = (indexName: string): ActionOf<"SET_INDEX"> => ({
  type: SearchActions.SET_INDEX,
  indexName,
});

/** Marks results as loading until they are stored or appended. */
export const beginFetch = (): ActionOf<"FETCH"> => ({ type: SearchActions.FETCH });

/** Marks counts as loading until `setFacets` stores them. */
export const beginFacetsFetch = (): ActionOf<"FETCH"> => ({ type: SearchActions.FETCH, facetsOnly: true });

/** With null it empties the results. */
export const setContent = (content: SearchContent | null): ActionOf<"STORE_RESULTS"> => ({
  type: SearchActions.STORE_RESULTS,
  content,
});

/**
 * Leaves `hasFailed` out; `failFetch` builds on this same action and adds it, so success and
 * failure both arrive as `APPEND_RESULTS`.
 */
export const appendResults = (content: SearchContent): ActionOf<"APPEND_RESULTS"> => ({
  type: SearchActions.APPEND_RESULTS,
  content,
});

/** Ends the loading and leaves what is listed as it is. */
export const failFetch = (): ActionOf<"APPEND_RESULTS"> => ({
  ...appendResults({ hits: [] }),
  hasFailed: true,
});

/**
 * Null stands for having no rules; `completeSlotRules` accepts it too and then yields no `default`
 * rule.
 */
export const setSlotRules = (slotRules: SlotRules | null): ActionOf<"SET_SLOT_RULES"> => ({
  type: SearchActions.SET_SLOT_RULES,
  slotRules,
});

export const setFallbackIndexActive = (active: boolean): ActionOf<"SET_FALLBACK_INDEX_ACTIVE"> => ({
  type: SearchActions.SET_FALLBACK_INDEX_ACTIVE,
  active,
});

/**
 * Stores counts that were fetched without hits. `fetchCount` is `selectSearchFetchCount` at the time of asking: the counts
 * are dropped when another fetch has begun since.
 */
export const setFacets = (facets: SearchFacets, fetchCount: number): ActionOf<"SET_FACETS"> => ({
  type: SearchActions.SET_FACETS,
  facets,
  fetchCount,
});

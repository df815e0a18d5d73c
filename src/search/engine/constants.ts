/** The search state's place in the store. */
export const SearchStateConstants = { REDUCER_NAME: "algolia" } as const;

export const SearchActions = {
  INIT: "ALGOLIA/INIT",
  SET_ACTIVE_BACKEND: "ALGOLIA/SET_ACTIVE_BACKEND",
  SET_BACKEND_OPTIONS: "ALGOLIA/SET_BACKEND_OPTIONS",
  SET_INDEX: "ALGOLIA/SET_INDEX",
  SET_SETTINGS: "ALGOLIA/SET_SETTINGS",
  SEARCH: "ALGOLIA/SEARCH",
  CLEAR: "ALGOLIA/CLEAR",
  REMOVE_FILTER: "ALGOLIA/REMOVE_FILTER",
  FETCH: "ALGOLIA/FETCH",
  STORE_RESULTS: "ALGOLIA/STORE_RESULTS",
  APPEND_RESULTS: "ALGOLIA/APPEND_RESULTS",
  SET_SLOT_RULES: "ALGOLIA/SET_SLOT_RULES,",
  SET_FALLBACK_INDEX_ACTIVE: "ALGOLIA/SET_FALLBACK_INDEX_ACTIVE",
  SET_ENABLED: "ALGOLIA/SET_ENABLED",
  SET_FACETS: "ALGOLIA/SET_FACETS",
} as const;

/** Keys of a filter collection that say something else than which documents match. */
export const FilterKeys = {
  PAGE: "page",
  QUERY: "query",
  OFFSET: "offset",
  INSIDE_CIRCLE: "insideCircle",
} as const;

/** Begins the attributes that hold what an ad says in the fields of its category. */
export const EXTRA_FIELDS_PREFIX = "extraFields.";

export const FilterOperator = { OR: "or", AND: "and" } as const;
export type FilterOperator = (typeof FilterOperator)[keyof typeof FilterOperator];

export const KnownSearchBackendName = { ELASTIC: "elastic" } as const;
export type KnownSearchBackendName = (typeof KnownSearchBackendName)[keyof typeof KnownSearchBackendName];

export const SearchRequestFacetType = { SIMPLE: "simple", COMPLEX: "complex" } as const;

export const SearchRequestSortType = {
  ATTRIBUTES: "attributes",
  RANDOM: "random",
  GEO_DISTANCE: "geoDistance",
  /** By attributes, among them "_score": how well the free text is met. */
  CONSTANT_SCORE: "constantScore",
} as const;

export const SearchRequestOrder = { ASC: "asc", DESC: "desc" } as const;
export type SearchRequestOrder = (typeof SearchRequestOrder)[keyof typeof SearchRequestOrder];

/** Which slots get the places that a short slot leaves. */
export const SlotBorrowStrategy = {
  FROM_FOLLOWING: "fromFollowing",
  FROM_BEGINNING: "fromBeginning",
} as const;
export type SlotBorrowStrategy = (typeof SlotBorrowStrategy)[keyof typeof SlotBorrowStrategy];

export const Slots = {
  /** Marks a slot that takes nothing on a page, not even places that others leave. */
  DISABLED: -1,
} as const;

export const ElasticSuggestMode = { COMPLETION: "completion" } as const;
export type ElasticSuggestMode = (typeof ElasticSuggestMode)[keyof typeof ElasticSuggestMode];

/** Clusters give no hits beyond this position. */
export const MAX_RESULT_WINDOW = 10_000;

import type { UnknownAction } from "redux";
import { SearchActions } from "../constants";
import { FilterCollection } from "../filters/collection";
import type { SearchState } from "../types";
import type { SearchAction, SearchContent } from "./actions";

export const initialSearchState: SearchState = {
  filters: new FilterCollection().serialize(),
  settings: { enabled: true },
  content: null,
  awaitsHits: false,
  awaitsFacets: false,
  loaded: false,
  hasFailed: false,
  fetchCount: 0,
  indexName: null,
  activeBackendName: null,
  backendOptions: {},
};

function appendContent(stored: SearchContent | null, added: SearchContent): SearchContent {
  if (stored === null) {
    return added;
  }
  const content = { ...stored, ...added, hits: [...(stored.hits ?? []), ...(added.hits ?? [])] };
  // A page that arrives behind a filter screen leaves that screen its counts.
  return stored.facets ? { ...content, facets: { ...stored.facets, ...added.facets } } : content;
}

export function searchReducer(
  state: SearchState = initialSearchState,
  unknownAction: UnknownAction,
): SearchState {
  const action = unknownAction as SearchAction;
  switch (action.type) {
    case SearchActions.INIT:
      return { ...state, appId: action.appId, apiKey: action.apiKey, indexName: action.indexName };
    case SearchActions.SET_ACTIVE_BACKEND:
      return { ...state, activeBackendName: action.name };
    case SearchActions.SET_BACKEND_OPTIONS:
      return { ...state, backendOptions: action.options };
    case SearchActions.SET_INDEX:
      return { ...state, indexName: action.indexName };
    case SearchActions.SET_SETTINGS:
      return { ...state, settings: { ...state.settings, ...action.settings } };
    case SearchActions.SEARCH:
      return {
        ...state,
        filters: action.filters.serialize(),
        indexName: action.indexName ?? state.indexName,
      };
    case SearchActions.CLEAR:
      return { ...state, filters: (action.filters ?? new FilterCollection()).serialize(), content: null };
    case SearchActions.FETCH:
      return {
        ...state,
        ...(action.facetsOnly
          ? { awaitsFacets: true }
          : { awaitsHits: true, awaitsFacets: false, loaded: false, hasFailed: false }),
        fetchCount: state.fetchCount + 1,
      };
    case SearchActions.STORE_RESULTS:
      return { ...state, content: action.content, awaitsHits: false, loaded: true, hasFailed: false };
    case SearchActions.APPEND_RESULTS:
      return {
        ...state,
        content: appendContent(state.content, action.content),
        awaitsHits: false,
        loaded: true,
        hasFailed: action.hasFailed ?? false,
      };
    case SearchActions.SET_SLOT_RULES:
      return { ...state, settings: { ...state.settings, slotRules: action.slotRules } };
    case SearchActions.SET_FALLBACK_INDEX_ACTIVE:
      return { ...state, settings: { ...state.settings, fallbackIndexActive: action.active } };
    case SearchActions.SET_ENABLED:
      return { ...state, settings: { ...state.settings, enabled: action.enabled } };
    case SearchActions.SET_FACETS:
      return action.fetchCount === state.fetchCount
        ? { ...state, content: { ...state.content, facets: action.facets }, awaitsFacets: false }
        : state;
    default:
      return state;
  }
}

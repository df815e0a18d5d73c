import { applyMiddleware, combineReducers, legacy_createStore, type UnknownAction } from "redux";
import { thunk } from "redux-thunk";
import { EMPTY_ARRAY } from "src/core";
import type { Category, LiteAd } from "src/domain";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { KnownSearchBackendName, SearchActions } from "../constants";
import { FilterCollection } from "../filters/collection";
import { ExactFilter, ObjectExactFilter, PageFilter, QueryFilter, RangeFilter } from "../filters/kinds";
import { newlyListedBasedOption } from "../sortOptions";
import {
  appendResults,
  beginFacetsFetch,
  setActiveBackend,
  setBackendOptions,
  setContent,
  setFacets,
  setFilters,
  setIndex,
  setSettings,
} from "./actions";
import { selectCurrentCategoryID, selectCurrentSearchParams, selectFeaturedAdsCount } from "./currentSearch";
import { createSearchMiddleware } from "./middleware";
import { searchReducer } from "./reducer";
import {
  getFilterCollection,
  selectActiveSearchBackend,
  selectHits,
  selectIsTotalSearchHitCountExhaustive,
  selectSearchFetchCount,
  selectSearchLoadingState,
  selectSearchPageNumber,
  selectTotalSearchHitCount,
} from "./selectors";
import { clear, refine, removeFilter, type SearchDispatch, search, setEnabled } from "./thunks";

const bmw = new ExactFilter({ attribute: "extraFields.make", value: "bmw" });
const ads = (...ids: number[]) => ids.map((id) => ({ id })) as LiteAd[];

function createStore() {
  const seen: UnknownAction[] = [];
  const store = legacy_createStore(
    combineReducers({ algolia: searchReducer }),
    undefined,
    applyMiddleware(
      createSearchMiddleware((filters) => filters ?? new FilterCollection()),
      thunk,
      () => (next) => (action) => {
        seen.push(action as UnknownAction);
        return next(action);
      },
    ),
  );
  const dispatch = store.dispatch as SearchDispatch;
  dispatch(setIndex("ads"));
  dispatch(setActiveBackend(KnownSearchBackendName.ELASTIC));
  dispatch(setBackendOptions({ elastic: { url: "http://search.test", credentials: "user:password" } }));
  const getState = store.getState;
  return {
    dispatch,
    getState,
    countFetches: () => seen.filter(({ type }) => type === SearchActions.FETCH).length,
  };
}

let store: ReturnType<typeof createStore>;

beforeEach(() => {
  const response = {
    hits: { total: { value: 1, relation: "eq" }, hits: [{ _source: { id: 7 } }] },
    status: 200,
  };
  vi.stubGlobal("fetch", async () => new Response(JSON.stringify({ took: 1, responses: [response] })));
  store = createStore();
});
afterEach(() => vi.unstubAllGlobals());

describe("driving a search", () => {
  it("fetches when the filters change or no results are there, and only then", async () => {
    const filters = new FilterCollection().refine(bmw);
    await store.dispatch(search(filters));
    expect(selectHits(store.getState())).toEqual([{ id: 7 }]);
    await store.dispatch(search(filters.copy()));
    expect(store.countFetches()).toBe(1);
    store.dispatch(setContent(null));
    store.dispatch(setFacets({}, selectSearchFetchCount(store.getState())));
    await store.dispatch(search(filters));
    expect(store.countFetches()).toBe(2);
  });

  it("returns to the first page when it refines anything but the page", async () => {
    await store.dispatch(refine(new PageFilter({ value: 3 })));
    expect(selectSearchPageNumber(store.getState())).toBe(3);
    await store.dispatch(refine(bmw));
    expect(selectSearchPageNumber(store.getState())).toBe(1);
  });

  it("clears all but the named filters, and removes one without searching", async () => {
    await store.dispatch(search(new FilterCollection().refine(bmw).refine(new QueryFilter({ value: "x5" }))));
    await store.dispatch(clear(["query"]));
    expect(Object.keys(getFilterCollection(store.getState()).serialize())).toEqual(["query"]);
    const fetches = store.countFetches();
    store.dispatch(removeFilter("query", false));
    expect(getFilterCollection(store.getState()).serialize()).toEqual({});
    expect(store.countFetches()).toBe(fetches);
  });

  it("does nothing when it is switched on twice, and names what is not configured", async () => {
    await store.dispatch(setEnabled(true));
    expect(store.countFetches()).toBe(0);
    store.dispatch(setBackendOptions({}));
    expect(selectActiveSearchBackend(store.getState())).toBeNull();
    await expect(store.dispatch(search(new FilterCollection()))).rejects.toThrow(
      "No search back-end configured",
    );
  });
});

describe("results", () => {
  it("grow page by page, and stay when a page fails", () => {
    store.dispatch(setContent(null));
    store.dispatch({ type: SearchActions.FETCH });
    expect(selectSearchLoadingState(store.getState())).toEqual({ loading: true, loaded: false });
    store.dispatch(appendResults({ hits: ads(1, 2), nbHits: 3, nbPages: 2 }));
    store.dispatch(appendResults({ hits: [] }));
    store.dispatch(appendResults({ hits: ads(3) }));
    expect(selectHits(store.getState())).toEqual(ads(1, 2, 3));
    expect(selectTotalSearchHitCount(store.getState())).toBe(3);
    expect(selectSearchLoadingState(store.getState())).toEqual({ loading: false, loaded: true });
  });

  it("can follow counts that came first", () => {
    store.dispatch(setFacets({ product: [{ key: "featured", value: "featured", count: 4 }] }, 0));
    expect(selectHits(store.getState())).toBe(EMPTY_ARRAY);
    expect(selectIsTotalSearchHitCountExhaustive(store.getState())).toBe(true);
    expect(selectFeaturedAdsCount(store.getState())).toEqual({ featuredCount: 4, totalFeaturedCount: 0 });
    store.dispatch(appendResults({ hits: ads(1) }));
    expect(selectHits(store.getState())).toEqual(ads(1));
  });

  it("keep loading until the hits are there, whatever counts arrive meanwhile", () => {
    store.dispatch(beginFacetsFetch());
    const asked = selectSearchFetchCount(store.getState());
    store.dispatch({ type: SearchActions.FETCH });
    store.dispatch(setFacets({ product: [] }, asked));
    expect(selectSearchLoadingState(store.getState()).loading).toBe(true);
    store.dispatch(beginFacetsFetch());
    store.dispatch(setFacets({ product: [] }, selectSearchFetchCount(store.getState())));
    expect(selectSearchLoadingState(store.getState()).loading).toBe(true);
    store.dispatch(appendResults({ hits: ads(1) }));
    expect(selectSearchLoadingState(store.getState()).loading).toBe(false);
  });

  it("keep the settings that a later search does not name, and drop those it names without a value", () => {
    store.dispatch(setSettings({ sort: newlyListedBasedOption, slotRules: { activeFor: ["ads"] } }));
    store.dispatch(setSettings({ slotRules: undefined }));
    expect(store.getState().algolia.settings).toEqual({
      enabled: true,
      sort: newlyListedBasedOption,
      slotRules: undefined,
    });
  });
});

it("says what the stored filters look for", () => {
  expect(selectCurrentCategoryID(store.getState())).toBe(-1);
  const category = { id: 12, externalID: "1-12" } as Category;
  store.dispatch(
    setFilters(
      new FilterCollection().refineMultiple([
        new ObjectExactFilter({ attribute: "category.externalID", value: category }),
        new QueryFilter({ value: "x5" }),
        new RangeFilter({ attribute: "extraFields.price", value: { min: 5 } }),
        bmw,
      ]),
    ),
  );
  expect(selectCurrentSearchParams(store.getState())).toMatchObject({
    category,
    freeTextQuery: "x5",
    page: 1,
    remarketingAdExternalID: null,
    extraFields: { price: { min: 5 }, make: "bmw" },
  });
  expect(selectCurrentCategoryID(store.getState())).toBe(12);
});

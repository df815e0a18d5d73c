import { createTestStore, fakeNetwork, json, networkIsDown } from "src/api/testing";
import { hydrateResource, hydrateStoreKey, Resource, Storage } from "src/core";
import { eventually } from "src/core/testing";
import type { Category, CategoryDocument } from "src/domain";
import { createCategory } from "src/domain/testing";
import "src/platform/testing";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import {
  categoriesReducer,
  categoriesSaga,
  categoryFacetsReducer,
  resetCategoryFacets,
  selectCategoriesAsDict,
  selectCategory,
  selectCategoryBySlug,
  selectCategoryHierarchy,
  selectCategoryHierarchyIDs,
  selectDistinctCategoryNames,
  selectHasCategoryFacets,
  selectIsBTTFeaturedEnabledForCategory,
  selectIsFacetedFlowAvailableByCategorySlug,
  selectPopularCategories,
  selectPropertyGrouppedSubCategories,
  selectSortedCategories,
  selectTopLevelCategory,
} from ".";

const cars = createCategory(11, "cars", { level: 1, parentID: 1 });
const flats = createCategory(21, "apartments-flats", { level: 1, parentID: 2 });
const tree = [
  createCategory(1, "vehicles", { children: [cars], displayPriority: 9, roles: ["allows_btt"] }),
  createCategory(2, "properties", { children: [flats] }),
  createCategory(3, "pets"),
];

const stateWith = (flags: Record<string, unknown> = {}, data: readonly Category[] | null = tree) => ({
  categories: { data },
  remoteConfig: { data: flags },
});
const slugsOf = (categories: readonly Category[] | null) => categories?.map(({ slug }) => slug);

describe("the category tree", () => {
  it("is read by id, slug and hierarchy", () => {
    const state = stateWith();
    expect(selectCategory(state, 11)).toBe(cars);
    expect(selectCategory(state, null)).toBeNull();
    expect(selectCategoryBySlug(state, "constructor")).toBeUndefined();
    expect(slugsOf(selectCategoryHierarchy(state, 11))).toEqual(["vehicles", "cars"]);
    expect(selectCategoryHierarchy(state, 99)).toEqual([]);
    expect(selectCategoryHierarchy(state, null)).toBeNull();
    expect(selectCategoryHierarchyIDs(state, null)).toEqual([]);
    expect(selectTopLevelCategory(state, 11)?.slug).toBe("vehicles");
    expect(selectTopLevelCategory(state, 3)?.slug).toBe("pets");
    expect(selectTopLevelCategory(state, 99)).toBeUndefined();
    expect(slugsOf(selectSortedCategories(state))).toEqual(["properties", "pets", "vehicles"]);
  });

  it("names a category as shortly as tells it from the others", () => {
    const under = (id: number, slug: string, names: [short: string, long: string][]) =>
      createCategory(id, slug, {
        name: slug,
        displayName: slug,
        children: names.map(([displayName, name], position) =>
          createCategory(id * 10 + position, `${slug}-${position}`, { displayName, name, parentID: id }),
        ),
      });
    const sale = under(1, "For sale", [
      ["Flats", "Flats for sale"],
      ["Land", "Land"],
      ["Shops", "Shops for sale"],
    ]);
    const rent = under(2, "For rent", [
      ["Flats", "Flats for rent"],
      ["Land", "Land"],
    ]);
    expect(selectDistinctCategoryNames(stateWith({}, [sale, rent]))).toEqual({
      1: "For sale",
      10: "Flats for sale",
      11: "For sale - Land",
      12: "Shops",
      2: "For rent",
      20: "Flats for rent",
      21: "For rent - Land",
    });
  });

  it("lacks excluded categories and all below them", () => {
    const state = stateWith({
      ExcludedCategories: ["vehicles"],
      PopularCategoriesExternalIDs: ["110", "210"],
    });
    expect(Object.keys(selectCategoriesAsDict(state))).toEqual(["2", "3", "21"]);
    expect(slugsOf(selectPopularCategories(state))).toEqual(["apartments-flats"]);
    const withoutCars = stateWith({ ExcludedCategories: ["cars"] });
    expect(selectCategoryBySlug(withoutCars, "vehicles")?.children).toEqual([]);
  });

  it("keeps its lists while nothing changes, and is empty without data", () => {
    const state = stateWith();
    expect(selectSortedCategories({ ...state })).toBe(selectSortedCategories(state));
    expect(selectCategoryHierarchy({ ...state }, 11)).toBe(selectCategoryHierarchy(state, 11));
    const empty = stateWith({}, null);
    expect(selectSortedCategories(empty)).toEqual([]);
    expect(selectCategory(empty, 1)).toBeNull();
    expect(selectPropertyGrouppedSubCategories(empty)).toEqual({
      "property-for-rent": [],
      "property-for-sale": [],
    });
  });

  it("tells which categories have makes and which may be boosted", () => {
    const state = stateWith({ EnableBTTForFeaturedAds: true });
    expect(selectIsFacetedFlowAvailableByCategorySlug(state, "cars")).toBe(true);
    expect(selectIsFacetedFlowAvailableByCategorySlug(state, "pets")).toBe(false);
    expect(selectIsBTTFeaturedEnabledForCategory(state, { categoryID: 11 })).toBe(true);
    expect(selectIsBTTFeaturedEnabledForCategory(state, { categoryExternalID: "210" })).toBe(false);
    expect(selectIsBTTFeaturedEnabledForCategory(stateWith(), { categoryID: 11 })).toBe(false);
    expect(slugsOf(selectPropertyGrouppedSubCategories(state)["property-for-rent"])).toEqual([
      "apartments-flats",
    ]);
  });
});

describe("at a start", () => {
  beforeEach(() => {
    localStorage.clear();
  });
  afterEach(() => {
    vi.unstubAllGlobals();
  });
  const start = () => {
    const { store } = createTestStore({
      reducers: { categories: categoriesReducer },
      sagas: [categoriesSaga],
    });
    store.dispatch(hydrateResource(Resource.CATEGORIES));
    return store;
  };

  it("the tree is fetched, shown and kept on the device", async () => {
    const document: CategoryDocument = {
      ...createCategory(1, "vehicles"),
      nameShort: "Motors",
      children: [],
    };
    fakeNetwork(() => json([document]));
    const store = start();
    await eventually(() => expect(store.getState().categories.data?.[0]?.displayName).toBe("Motors"));
    await eventually(async () =>
      expect(await Storage.getData(hydrateStoreKey(Resource.CATEGORIES))).toMatchObject([{ id: 1 }]),
    );
  });

  it("without a network the kept tree stands in the store", async () => {
    await Storage.storeData(hydrateStoreKey(Resource.CATEGORIES), tree);
    fakeNetwork(networkIsDown);
    const store = start();
    await eventually(() => expect(store.getState().categories.fetch.status).toBe("FAILED"));
    expect(store.getState().categories.data).toEqual(tree);
  });
});

describe("category facets", () => {
  const SET = { type: "CATEGORYFACETS/FETCH/SET", data: [{ category: cars, count: 2 }] };
  const FAIL = { type: "CATEGORYFACETS/FETCH/SET_ERROR", error: new Error("down") };

  it.each([
    ["counts go", [SET], "INITIAL"],
    ["old counts behind a failure go too", [SET, FAIL], "INITIAL"],
    ["a failure alone stays", [FAIL], "FAILED"],
    ["a failure after a search that counted nothing stays", [{ ...SET, data: [] }, FAIL], "FAILED"],
  ])("when reset: %s", async (_, actions, status) => {
    const { store, run } = createTestStore({ reducers: { categoryFacets: categoryFacetsReducer } });
    for (const action of actions) {
      store.dispatch(action);
    }
    await run(resetCategoryFacets).toPromise();
    const { categoryFacets } = store.getState();
    expect(categoryFacets.fetch.status).toBe(status);
    expect(categoryFacets.data ?? []).toEqual([]);
  });

  it("offer a choice only between several categories", () => {
    const facets = [
      { category: tree[0], count: 3 },
      { category: cars, count: 2 },
    ];
    expect(selectHasCategoryFacets({ categoryFacets: { data: facets } })).toBe(false);
    expect(
      selectHasCategoryFacets({ categoryFacets: { data: [...facets, { category: flats, count: 1 }] } }),
    ).toBe(true);
  });
});

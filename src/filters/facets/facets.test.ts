import { createTestStore } from "src/api/testing";
import { connectToSandbox } from "src/api/testing/sandbox";
import {
  categoriesReducer,
  categoriesSaga,
  categoryFieldsReducer,
  categoryFieldsSaga,
  selectCategoryBySlug,
} from "src/categories";
import { ErrorTracker, hydrateResource, Resource, SEARCH_INSTANCE } from "src/core";
import { eventually } from "src/core/testing";
import type { CategoryField, Location } from "src/domain";
import "src/platform/testing";
import {
  beginFacetsFetch,
  createSortOptions,
  FilterCollection,
  ObjectExactFilter,
  RefinementFilter,
  type SearchRootState,
  searchReducer,
  selectSearchFacets,
  selectSearchLoadingState,
  setActiveBackend,
  setBackendOptions,
  setFacets,
  setSettings,
} from "src/search/engine";
import { afterAll, beforeAll, describe, expect, it, vi } from "vitest";
import { createCategoryFieldsFacets, createLocationHierarchyFacetingConfig } from "./requests";
import { fetchFacets } from "./sagas";
import { selectFacetsGrouppedByChoiceValue } from "./selectors";

const { sandbox } = await connectToSandbox();
afterAll(() => sandbox.close());

const { store, run } = createTestStore({
  reducers: { algolia: searchReducer, categories: categoriesReducer, categoryFields: categoryFieldsReducer },
  sagas: [categoriesSaga, categoryFieldsSaga],
});

const getState = store.getState as () => SearchRootState;

const connect = (url: string) =>
  store.dispatch(
    setBackendOptions({ elastic: { url, credentials: SEARCH_INSTANCE.elasticSearchCredentials } }),
  );

beforeAll(async () => {
  store.dispatch(setActiveBackend("elastic"));
  connect(SEARCH_INSTANCE.elasticSearchURL);
  store.dispatch(hydrateResource(Resource.CATEGORIES));
  store.dispatch(hydrateResource(Resource.CATEGORY_FIELDS));
  await eventually(() => {
    expect(store.getState().categories.data).toBeTruthy();
    expect(store.getState().categoryFields.data).toBeTruthy();
  });
});

const beginLoading = () => store.dispatch(beginFacetsFetch());
const isLoading = () => selectSearchLoadingState(getState()).loading;
const inCars = () =>
  new FilterCollection().refine(
    new ObjectExactFilter({
      attribute: "category.externalID",
      value: selectCategoryBySlug(getState(), "cars-for-sale"),
    }),
  );

describe("counting the ads behind the choices of a category", () => {
  it("stores counts for each make and for the category's levels, and ends the loading", async () => {
    beginLoading();
    await run(fetchFacets, inCars()).toPromise();
    expect(isLoading()).toBe(false);
    const makes = selectFacetsGrouppedByChoiceValue(getState(), "extraFields.make");
    const total = Object.values(makes).reduce((sum = 0, count = 0) => sum + count, 0);
    const [cars] = selectSearchFacets(getState())["category.lvl1.externalID"] ?? [];
    expect(Object.keys(makes).length).toBeGreaterThan(5);
    expect(total).toBe(cars?.count);
  });

  it("counts what a search sorted by price finds, which tells no price types apart", async () => {
    const countFree = async () => {
      const free = new RefinementFilter({ attribute: "extraFields.price_type", value: ["free"] });
      await run(fetchFacets, inCars().refine(free)).toPromise();
      return selectSearchFacets(getState())["category.lvl1.externalID"]?.[0]?.count ?? 0;
    };
    const count = await countFree();
    store.dispatch(setSettings({ sort: createSortOptions({ extraPriceFieldName: "id" })["asc-price"] }));
    expect(await countFree()).toBeGreaterThan(count);
    store.dispatch(setSettings({ sort: null }));
  });

  it("keeps the counts without a category, and still ends the loading", async () => {
    const before = selectSearchFacets(getState());
    beginLoading();
    await run(fetchFacets, new FilterCollection()).toPromise();
    expect(selectSearchFacets(getState())).toBe(before);
    expect(isLoading()).toBe(false);
  });

  it("leaves the loading to a search that began meanwhile", async () => {
    beginLoading();
    const task = run(fetchFacets, inCars());
    beginLoading();
    await task.toPromise();
    expect(isLoading()).toBe(true);
  });

  it("has no counts after a failure, which it reports", async () => {
    const report = vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
    connect(`${SEARCH_INSTANCE.elasticSearchURL}/nowhere`);
    store.dispatch(setFacets({ old: [] }, getState().algolia.fetchCount));
    await run(fetchFacets, inCars()).toPromise();
    expect(selectSearchFacets(getState())).toEqual({});
    expect(report).toHaveBeenCalledOnce();
  });
});

it("counts only fields that are filtered by choices", () => {
  const field = (attribute: string, filterType: string, ...roles: string[]) =>
    ({ attribute, filterType, roles, choices: [{}], maxFieldFacetSize: 9 }) as unknown as CategoryField;
  const facets = createCategoryFieldsFacets([
    field("make", "single_choice", "filterable"),
    field("colour", "multiple_choice", "filterable"),
    field("price", "range", "filterable"),
    field("new_used", "single_choice_inline", "filterable"),
    field("notes", "single_choice"),
  ]);
  expect(facets.map(({ attribute, size }) => [attribute, size])).toEqual([
    ["extraFields.make", 9],
    ["extraFields.colour", 9],
  ]);
});

it.each([
  [[], undefined],
  [[0], ["location.lvl1", 20, "location.lvl0.externalID", "x0"]],
  [
    [0, 1],
    ["location.lvl2", 40, "location.lvl1.externalID", "x1"],
  ],
])("counts the places below a hierarchy of the levels %j", (levels, expected) => {
  const hierarchy = levels.map((level) => ({ level, externalID: `x${level}` }) as Location);
  const [facet] = createLocationHierarchyFacetingConfig(hierarchy);
  const filter = facet?.filters?.[0];
  expect(facet && [facet.attribute, facet.size, filter?.attribute, filter?.value]).toEqual(expected);
});

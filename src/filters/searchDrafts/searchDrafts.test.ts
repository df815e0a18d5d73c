import { eventually, startApp } from "src/app/testing";
import { selectCategoryBySlug } from "src/categories";
import { DraftSearchFiltersType, FilterValues } from "src/core";
import { fetchLocationBySlug } from "src/locations";
import { selectCurrentSearchParams, selectSearchFacets, selectSearchLoadingState } from "src/search/engine";
import { expect, it } from "vitest";
import {
  applyDraftSearchFilters,
  clearDraftSearchFilters,
  createDraftFiltersSelector,
  resetDraftSearchFilters,
  selectDraftSearchParams,
  setDraftSearchFilterForField,
  setDraftSearchFiltersFromParams,
} from ".";

const key = DraftSearchFiltersType.PROPERTY_VERTICAL;

it("a draft is counted, applied and cleared beside the main search, which never stays loading", async () => {
  const app = await startApp();
  const applied = () => app.select(createDraftFiltersSelector(key)).searchParams;
  const category = app.select((state) => selectCategoryBySlug(state, "apartments-villas-for-rent"));
  const [location] = await app.run(fetchLocationBySlug, "beirut");

  app.dispatch(setDraftSearchFiltersFromParams(key, { category, location, locationRadius: "10" }));
  app.dispatch(
    setDraftSearchFilterForField(key, { attribute: "bathrooms", filterType: "multiple_choice" }, "2"),
  );
  await eventually(() =>
    expect(app.select(selectSearchFacets)["extraFields.bathrooms"]?.length).toBeGreaterThan(1),
  );
  expect(applied()).toBeNull();
  expect(app.select(selectCurrentSearchParams).category).toBeUndefined();
  app.dispatch(applyDraftSearchFilters(key));
  expect(applied()).toMatchObject({ category, extraFields: { bathrooms: ["2"] } });

  app.dispatch(resetDraftSearchFilters(key));
  expect(app.select(selectDraftSearchParams(key))).toMatchObject({
    category: undefined,
    locationRadius: "10",
  });
  await eventually(() => expect(app.select(selectSearchLoadingState).loading).toBe(false));
  app.dispatch(clearDraftSearchFilters(key, [FilterValues.location]));
  expect(applied()).toEqual({ location });
});

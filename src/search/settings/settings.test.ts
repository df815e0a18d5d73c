/*
 * Checks which page type a search gets and what the layouts return, for the most part by running
 * the sagas in an app made by startApp. Two tests loop over all values of SearchPageSearchType, so
 * a new type is covered without a change here. They put the type into the compared value so that a
 * failure names it.
 */
import { startApp } from "src/app/testing";
import { selectCategoryBySlug } from "src/categories";
import { SearchPageSearchType } from "src/core";
import { createFiltersSaga } from "src/filters/state";
import {
  type FilterCollection,
  mostRelevantOption,
  newlyListedBasedOption,
  QueryFilter,
  type SearchSettings,
  verifiedAccountFirstOption,
} from "src/search/engine";
import { expect, it } from "vitest";
import { fetchAds } from "../sagas/fetchPage";
import { createExpandedRadiusAdSearchSettings } from "./layouts";
import { computeSearchPageType } from "./pageType";
import { AD_LIST_SETTINGS, computeSearchSettings } from "./searchSettings";

// The two rows for living-room differ only in the flag, which turns circles into the expanded
// radius. The second row shows that another sort drops paid-first and that the flag then has no
// say.
it.each([
  ["mobile-phones", mostRelevantOption, true, "paidFirst"],
  ["mobile-phones", newlyListedBasedOption, true, "default"],
  ["mobile-phones", verifiedAccountFirstOption, false, "verifiedFirst"],
  ["living-room", mostRelevantOption, false, "circleBasedSlotting"],
  ["living-room", mostRelevantOption, true, "expandedRadius"],
  ["televisions", mostRelevantOption, true, "expandedRadiusProductGrouped"],
])("%s by %j, automatic radius %s, is laid out as %s", async (slug, sortOption, isAutomatic, pageType) => {
  const app = await startApp({ flags: { EnableAutomaticRadiusSlots: isAutomatic } });
  const category = app.select((state) => selectCategoryBySlug(state, slug));
  expect(await app.run(computeSearchPageType, { category, sortOption })).toBe(pageType);
});

it("counts each ad once, however the page is laid out", async () => {
  const app = await startApp();
  const category = app.select((state) => selectCategoryBySlug(state, "televisions"));
  const filters = await app.run(createFiltersSaga, { category });
  // A search without slot rules gives the total that each layout has to match.
  const { nbHits } = await app.run(fetchAds, filters, AD_LIST_SETTINGS);
  for (const pageType of Object.values(SearchPageSearchType)) {
    const settings = await app.run(computeSearchSettings, { category }, pageType);
    expect([pageType, (await app.run(fetchAds, filters, settings)).nbHits]).toEqual([pageType, nbHits]);
  }
});

it("takes a category's own number of featured ads out of the ordinary ones", async () => {
  const app = await startApp();
  const category = app.select((state) => selectCategoryBySlug(state, "televisions"));
  const { slotRules } = await app.run(computeSearchSettings, { category }, "default");
  expect(slotRules?.default?.hitsPerSlot).toEqual([3, 4, 16]);
});

// All eight radii lie beyond a missing one, six lie beyond 10, and none beyond 250, because a ring
// must be strictly larger.
it.each([
  [null, 8],
  ["10", 6],
  ["250", 0],
])("lays rings beyond the radius %s", (locationRadius, rings) => {
  const searchParams = { locationRadius, closestLocationCoordinates: { lat: 33.9, lng: 35.5 } };
  const { slotRules } = createExpandedRadiusAdSearchSettings({ searchParams, indexName: "ads" });
  // The rings are the slots that aren't counted; the three main ones are.
  expect(slotRules?.default?.slots.filter(({ counted }) => !counted)).toHaveLength(rings);
});

it("lists ads with the typed word before ads with a similar one, whatever was paid for them", async () => {
  const app = await startApp();
  const freeTextQuery = "sofa";
  const filters = await app.run(createFiltersSaga, { freeTextQuery });
  const listAll = async (asked: FilterCollection, settings: SearchSettings) => {
    // The large page gets the whole list at once. An ad may come from several slots, and the Set
    // keeps its first position only.
    const { hits } = await app.run(fetchAds, asked, { ...settings, hitsPerPage: 1000 });
    return [...new Set(hits.map(({ id }) => id))];
  };
  const exact = await listAll(
    filters.copy().refine(new QueryFilter({ value: freeTextQuery })),
    AD_LIST_SETTINGS,
  );
  for (const pageType of Object.values(SearchPageSearchType)) {
    const found = await listAll(filters, await app.run(computeSearchSettings, { freeTextQuery }, pageType));
    // Without similar matches after the exact ones, the check of the order below would prove
    // nothing.
    expect([pageType, found.length > exact.length]).toEqual([pageType, true]);
    // Layouts may order the exact matches differently, so both sides are sorted and only
    // membership in the leading part is compared.
    expect([pageType, found.slice(0, exact.length).sort()]).toEqual([pageType, exact.toSorted()]);
  }
});

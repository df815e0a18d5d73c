import { SEARCH_INSTANCE } from "src/core";
import {
  createKnownSearchBackend,
  ExactFilter,
  FilterCollection,
  KnownSearchBackendName,
} from "src/search/engine";
import { afterAll, beforeEach, expect, test } from "vitest";
import "src/platform/testing";
import { connectToSandbox } from "../testing/sandbox";
import { ElasticSearchAPI } from "./ElasticSearchAPI";

const { sandbox } = await connectToSandbox();
afterAll(() => sandbox.close());

const api = new ElasticSearchAPI();
const inCategory = (externalID: string) =>
  new FilterCollection()
    .refine(new ExactFilter({ attribute: "category.externalID", value: externalID }))
    .serialize();

beforeEach(() => {
  api.setBackend(
    createKnownSearchBackend(KnownSearchBackendName.ELASTIC, {
      url: SEARCH_INSTANCE.elasticSearchURL,
      credentials: SEARCH_INSTANCE.elasticSearchCredentials,
    }),
  );
});

test.each([
  ["en", "Lebanon"],
  ["ar", "لبنان"],
])("places come in the language %s", async (language, country) => {
  api.setLanguage(language);
  expect(await api.resource("defaultLocation")).toMatchObject([{ name: country, level: 0 }]);
  const popular = await api.fetchPopularLocations();
  expect(popular.length).toBeGreaterThan(3);
  expect(popular.every(({ level }) => level === 1)).toBe(true);
  expect(await api.fetchPromotedLocations({ locationSlugs: ["international"] })).toHaveLength(1);
  expect(await api.fetchPromotedLocations({ locationSlugs: [] })).toEqual([]);
});

test("ads come for the home page, beside an ad, as favourites, and counted", async () => {
  const sections = await api.fetchFeed({ filterCollections: [inCategory("95"), inCategory("nothing")] });
  expect(sections).toMatchObject([
    { category: "95", hits: { length: 4 } },
    { category: "nothing", hits: [] },
  ]);
  const [ad] = sections[0]?.hits ?? [];
  expect(ad?.category.map(({ externalID }) => externalID)).toContain("95");

  const related = await api.fetchRelatedAds([{ filters: inCategory("95"), settings: { hitsPerPage: 3 } }]);
  expect(related).toMatchObject([{ length: 3 }]);
  expect(await api.fetchFavorites([ad?.externalID ?? "", "unknown"])).toMatchObject([
    { externalID: ad?.externalID },
  ]);

  const facets = await api.fetchCategoryFacets({ filters: {} });
  expect(facets.find(({ value }) => value === "95")?.count).toBeGreaterThan(10);
});

import {
  createSortOptions,
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  ExistFilter,
  FilterOperator,
  InsideCircleFilter,
  InsidePolygonFilter,
  mostRelevantOption,
  newlyListedBasedOption,
  ObjectExactFilter,
  OutsideCircleFilter,
  QueryFilter,
  RangeFilter,
  RefinementFilter,
  type SearchFilter,
  type SortOption,
} from "src/search/engine";
import { createRandomEliteSort, createRandomFeaturedSort, paidFirstSort } from "src/search/slots";
import { describe, expect, it } from "vitest";
import type { AdDocument } from "./documents.ts";
import { SearchIndexes } from "./indexes.ts";
import { circle, createAd, createAds, isAround } from "./testAds.ts";
import { collect, withTestCluster } from "./testCluster.ts";

const COUNT = 600;
const ads = createAds(COUNT);
const cluster = withTestCluster(COUNT);
const { find, readToTheEnd } = cluster;

describe("filters", () => {
  it.each<[string, SearchFilter[], (ad: AdDocument, id: number) => boolean]>([
    [
      "exact",
      [new ExactFilter({ attribute: "extraFields.make", value: "bmw" })],
      ({ extraFields }) => extraFields?.make === "bmw",
    ],
    [
      "a whole category",
      [new ObjectExactFilter({ attribute: "category.externalID", value: { externalID: "0-100" } })],
      (_, id) => id % 2 === 0,
    ],
    [
      "one of several values",
      [new RefinementFilter({ attribute: "location.externalID", value: ["2-20", "2-22"] })],
      (_, id) => id % 3 !== 1,
    ],
    [
      "exclusion",
      [new ExclusionFilter({ attribute: "product", value: "elite" })],
      ({ product }) => product !== "elite",
    ],
    [
      "exclusion of several values",
      [new ExclusionRefinementFilter({ attribute: "product", value: ["elite", "featured"] })],
      ({ product }) => product === null,
    ],
    [
      "range with both bounds included",
      [new RangeFilter({ attribute: "extraFields.price", value: { min: 110, max: 120 } })],
      ({ extraFields }) => Number(extraFields?.price) >= 110 && Number(extraFields?.price) <= 120,
    ],
    [
      "range without an upper bound",
      [new RangeFilter({ attribute: "extraFields.year", value: { min: 2020 } })],
      ({ extraFields }) => Number(extraFields?.year) >= 2020,
    ],
    ["existence", [new ExistFilter({ attribute: "extraFields.features" })], (_, id) => id % 3 === 0],
    ["inside a circle", [new InsideCircleFilter({ attribute: "geo_point", value: circle(10) })], isAround],
    [
      "outside a circle",
      [new OutsideCircleFilter({ attribute: "geo_point", value: circle(10) })],
      (ad) => !isAround(ad),
    ],
    [
      "inside a polygon",
      [new InsidePolygonFilter({ attribute: "geo_point", value: [33, 35, 33, 36, 34, 36, 34, 35] })],
      isAround,
    ],
    [
      "a place or its surroundings",
      [
        new ExactFilter({ attribute: "location.externalID", value: "2-22", operator: FilterOperator.OR }),
        new InsideCircleFilter({ attribute: "geo_point", value: circle(1), operator: FilterOperator.OR }),
        new ExactFilter({ attribute: "extraFields.make", value: "bmw" }),
      ],
      ({ extraFields }, id) => id % 3 !== 0 && extraFields?.make === "bmw",
    ],
    [
      "values that ask nothing",
      [
        new ExactFilter({ attribute: "extraFields.make", value: null }),
        new RefinementFilter({ attribute: "extraFields.model", value: [null] }),
        new RangeFilter({ attribute: "extraFields.price", value: {} }),
        new RangeFilter({ attribute: "extraFields.year", value: { max: Number.POSITIVE_INFINITY } }),
        new OutsideCircleFilter({ attribute: "geo_point", value: circle(0) }),
      ],
      () => true,
    ],
  ])("finds by %s", async (_, filters, matches) => {
    const { hits, nbHits } = await find(collect(...filters), {
      hitsPerPage: COUNT,
      sort: newlyListedBasedOption,
    });
    const expected = ads.filter((ad) => matches(ad, ad.id));
    expect(hits.map(({ id }) => id).sort((one, other) => one - other)).toEqual(expected.map(({ id }) => id));
    expect(nbHits).toBe(expected.length);
    expect(hits.length).toBeGreaterThan(0);
  });

  it.each([
    ["typing errors", "ipohne", COUNT / 2],
    ["every word, in any order", "new iphone", COUNT / 2],
    ["plurals", "iphones", COUNT / 2],
    ["one word for many that are spelt unlike it", "الهاتف", COUNT / 2],
    ["Arabic with the article and other spellings", "السيارات", COUNT / 2],
    ["a make in Arabic", "تويوتا", COUNT / 4],
    ["no typing errors in short words", "bnw", 0],
    ["numbers beside typing errors", "Claen 2004", COUNT / 50],
    ["wide letters and digits", "ＢＭＷ ２００４", COUNT / 100],
    ["the names of the ad's category and place", "toyota for sale in tripoli", COUNT / 12],
    ["those names in Arabic", "هواتف الأشرفية", COUNT / 6],
    ["no other word in place of one that is not there", "bike", 0],
    ["nothing when one word is missing", "iphone bmw", 0],
  ])("forgives and refuses in free text: %s", async (_, value, count) => {
    expect((await find(collect(new QueryFilter({ value, fuzzy: { active: true } })))).nbHits).toBe(count);
  });

  it("needs only one word of a text joined by or", async () => {
    const query = new QueryFilter({ value: "iphone bmw", operator: FilterOperator.OR });
    expect((await find(collect(query))).nbHits).toBe((COUNT * 3) / 4);
  });
});

describe("order", () => {
  const sorts = createSortOptions({ extraPriceFieldName: "extraFields.salary_to", withFreeTextQuery: true });

  it("puts ads without a price last in both directions", async () => {
    for (const sort of [sorts["asc-price"], sorts["desc-price"]]) {
      const { hits } = await find(collect(), { hitsPerPage: COUNT, sort });
      const prices = hits.map(({ extraFields }) => extraFields?.price ?? null);
      const given = prices.filter((price) => price !== null);
      expect(prices.slice(0, given.length)).toEqual(
        given.toSorted((one, other) => (Number(one) - Number(other)) * (sort.key === "asc-price" ? 1 : -1)),
      );
      expect(prices.length).toBe(COUNT);
    }
  });

  it("puts the nearest ads first", async () => {
    const sort: SortOption = {
      type: "geoDistance",
      key: "closest-to-me",
      attribute: { name: "geo_point", order: "asc", value: [34.43, 35.8], unit: "m" },
    };
    const { hits } = await find(collect(), { hitsPerPage: COUNT / 3 + 1, sort });
    expect(hits.map((ad) => isAround(ad))).toEqual([...Array(COUNT / 3).fill(false), true]);
  });

  it("puts whole phrases before scattered words, newest first among equals", async () => {
    const index = cluster.services().index(SearchIndexes.ADS);
    const added = ["red velvet sofa", "sofa of red velvet", "red velvet sofa"].map((title, position) =>
      createAd(9001 + position, { title, timestamp: 1000 - position }),
    );
    for (const ad of added) index.put(ad);
    const { hits } = await find(collect(new QueryFilter({ value: "red velvet sofa" })), {
      sort: sorts["desc-relevance"],
    });
    for (const { id } of added) index.remove(id);
    expect(hits.map(({ id }) => id)).toEqual([9001, 9003, 9002]);
  });

  it("puts ads that name a thing in their title before those that are only of its kind", async () => {
    const index = cluster.services().index(SearchIndexes.ADS);
    const names = { name: "Boats & Jet Skis", name_l1: "قوارب وجت سكي", slug: "boats", slug_l1: "boats" };
    const category = [{ id: 1, externalID: "0-1", level: 0, ...names }];
    const added = ["Yacht", "Jet ski with trailer", "Yacht"].map((title, position) =>
      createAd(9001 + position, { title, category }),
    );
    for (const ad of added) index.put(ad);
    const { hits } = await find(collect(new QueryFilter({ value: "jet skis" })), {
      sort: mostRelevantOption,
    });
    for (const { id } of added) index.remove(id);
    expect(hits.map(({ id }) => id)).toEqual([9002, 9003, 9001]);
  });

  it.each<[string, SortOption]>([
    ["by chance", createRandomEliteSort()],
    ["by date", mostRelevantOption],
    ["by what was paid", paidFirstSort],
  ])("puts exact words before similar ones, and decides only among equals %s", async (_, sort) => {
    const index = cluster.services().index(SearchIndexes.ADS);
    const added = ["Canoe", "Canon", "Canoe", "Canon"].map((title, position) =>
      createAd(9001 + position, { title, product: position === 0 ? "elite" : null }),
    );
    for (const ad of added) index.put(ad);
    const { hits } = await find(collect(new QueryFilter({ value: "canon", fuzzy: { active: true } })), {
      sort,
    });
    for (const { id } of added) index.remove(id);
    expect(hits.map(({ title }) => title)).toEqual(["Canon", "Canon", "Canoe", "Canoe"]);
  });

  it("puts exact words before similar ones also in a place that is joined to its 'in'", async () => {
    const index = cluster.services().index(SearchIndexes.ADS);
    // Both are in Tripoli.
    const added = ["Canoe", "Canon"].map((description, position) =>
      createAd(9002 + 3 * position, { description, timestamp: 1000 - position }),
    );
    for (const ad of added) index.put(ad);
    const query = new QueryFilter({ value: "canon بطرابلس", fuzzy: { active: true } });
    const { hits } = await find(collect(query), { sort: mostRelevantOption });
    for (const { id } of added) index.remove(id);
    expect(hits.map(({ id }) => id)).toEqual([9005, 9002]);
  });

  it("keeps one random order over all pages of a seed, and another for each seed and sort", async () => {
    const read = (randomSeed: number, sort: SortOption) =>
      readToTheEnd(collect(), { hitsPerPage: 70, sort, randomSeed });
    const { ids } = await read(7, createRandomEliteSort());
    expect(new Set(ids).size).toBe(COUNT);
    expect((await read(7, createRandomEliteSort())).ids).toEqual(ids);
    expect((await read(8, createRandomEliteSort())).ids).not.toEqual(ids);
    expect((await read(7, createRandomFeaturedSort())).ids).not.toEqual(ids);
  });
});

it("finds nothing inside 0 km, which the cluster itself would refuse", async () => {
  const { nbHits } = await find(
    collect(new InsideCircleFilter({ attribute: "geo_point", value: circle(0) })),
  );
  expect(nbHits).toBe(0);
});

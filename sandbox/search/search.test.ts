import {
  createKnownSearchBackend,
  createSortOptions,
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  ExistFilter,
  FilterCollection,
  FilterOperator,
  InsideCircleFilter,
  InsidePolygonFilter,
  KnownSearchBackendName,
  newlyListedBasedOption,
  ObjectExactFilter,
  OutsideCircleFilter,
  PageFilter,
  QueryFilter,
  RangeFilter,
  RefinementFilter,
  type SearchFilter,
  SearchJob,
  SearchRequestFacetType,
  SearchService,
  type SearchSettings,
  SlotBorrowStrategy,
  type SortOption,
} from "src/search/engine";
import {
  createLocationSuggestionsOptions,
  createRandomEliteSort,
  createRandomFeaturedSort,
  createSearchSlottingConfig,
  ProductType,
} from "src/search/slots";
import { afterAll, afterEach, beforeAll, describe, expect, it } from "vitest";
import type { AdDocument } from "./documents.ts";
import { SearchIndexes } from "./indexes.ts";
import { seedCluster } from "./seed.ts";
import { createAd, createAds, createLocations } from "./testAds.ts";
import { startTestCluster, TEST_CREDENTIALS } from "./testCluster.ts";

const COUNT = 600;
const ads = createAds(COUNT);
const HAMRA = { lat: 33.896, lng: 35.48 };

let running: Awaited<ReturnType<typeof startTestCluster>>;

beforeAll(async () => {
  running = await startTestCluster(COUNT);
});
afterEach(() => running.cluster.calm());
afterAll(() => running.stop());

const connect = (credentials = TEST_CREDENTIALS) =>
  createKnownSearchBackend(KnownSearchBackendName.ELASTIC, { url: running.url, credentials });

const collect = (...filters: SearchFilter[]) => new FilterCollection().refineMultiple(filters);

const find = (filters: FilterCollection, settings: SearchSettings = {}, index: string = SearchIndexes.ADS) =>
  new SearchService({ backend: connect(), labelRequests: true }).fetchJob<
    AdDocument & { requestIndex: number }
  >(new SearchJob(index, filters, settings));

/** All pages of a search, one after the other, and one more. */
async function readToTheEnd(filters: FilterCollection, settings: SearchSettings) {
  const first = await find(filters, settings);
  const hits = [...first.hits];
  for (let page = 2; page <= first.nbPages + 1; page += 1) {
    const next = await find(filters.copy().refine(new PageFilter({ value: page })), settings);
    expect(next.hits.length > 0).toBe(page <= first.nbPages);
    hits.push(...next.hits);
  }
  return { ids: hits.map(({ id }) => id), hits, nbHits: first.nbHits };
}

const circle = (radius: number) => ({ areaUnit: "km" as const, radius, coordinates: HAMRA });
const isAround = ({ geography }: AdDocument) => geography?.lng !== 35.84;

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
    ["Arabic with the article and other spellings", "السيارات", COUNT / 2],
    ["a make in Arabic", "تويوتا", COUNT / 4],
    ["no typing errors in short words", "bnw", 0],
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
    const index = running.cluster.index(SearchIndexes.ADS);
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

describe("facets", () => {
  const SIMPLE = SearchRequestFacetType.SIMPLE;
  const COMPLEX = SearchRequestFacetType.COMPLEX;
  const inAchrafieh = new ExactFilter({
    attribute: "location.externalID",
    value: "2-20",
    operator: FilterOperator.OR,
  });
  const around = new InsideCircleFilter({
    attribute: "geo_point",
    key: "location_radius",
    value: circle(0.1),
    operator: FilterOperator.OR,
  });
  const bmw = new ExactFilter({ attribute: "extraFields.make", value: "bmw" });

  it("counts under the search's filters, its own, and without those it leaves out", async () => {
    const { facets, nbHits } = await find(collect(inAchrafieh, around, bmw), {
      facets: [
        { type: SIMPLE, attribute: "extraFields.make" },
        {
          type: SIMPLE,
          attribute: "extraFields.model",
          size: 1,
          excludedFilterAttributes: [{ attribute: "extraFields.make", exact: true }],
        },
        {
          type: COMPLEX,
          attribute: "location.lvl2",
          uniqueAttribute: "location.lvl2.externalID",
          filters: [new ExactFilter({ attribute: "location.lvl0.externalID", value: "0-1" }).serialize()],
          excludedFilterAttributes: [{ attribute: "location", exact: false }],
        },
        {
          type: COMPLEX,
          attribute: "totalHits",
          uniqueAttribute: "product",
          includedFilterAttributes: [{ attribute: "extraFields.make", exact: true }],
        },
      ],
    });
    const cars = ads.filter(({ id }) => id % 2 === 0);
    const bmws = cars.filter(({ extraFields }) => extraFields?.make === "bmw");
    const count = (list: AdDocument[], rest: number) => list.filter(({ id }) => id % 3 === rest).length;
    expect(nbHits).toBe(count(bmws, 0) + count(bmws, 1));
    expect(facets?.["extraFields.make"]).toEqual([{ value: "bmw", count: nbHits }]);
    expect(facets?.["extraFields.model"]).toEqual([
      { value: "corolla", count: count(cars, 0) + count(cars, 1) - nbHits },
    ]);
    expect(facets?.["location.lvl2"]).toEqual(
      ["2-20", "2-21", "2-22"].map((key, rest) => ({ key, value: key, count: count(bmws, rest) })),
    );
    expect(facets?.totalHits?.reduce((sum, entry) => sum + entry.count, 0)).toBe(
      bmws.filter(({ product }) => product).length,
    );
  });

  it("counts every level of the category path", async () => {
    const { facets } = await find(collect(), {
      facets: [{ type: SIMPLE, attribute: "category.externalID" }],
      hitsPerPage: 1,
    });
    expect(facets?.["category.externalID"]?.map(({ value }) => value)).toEqual([
      "0-100",
      "0-200",
      "1-101",
      "1-201",
    ]);
  });
});

describe("slots", () => {
  const HAMRA_HIERARCHY = createLocations().find(({ externalID }) => externalID === "2-21")?.hierarchy ?? [];

  it("brings each ad once, in its slot, on the way from a neighbourhood to the whole country", async () => {
    const location = { ...HAMRA_HIERARCHY[2], level: 3, hierarchy: HAMRA_HIERARCHY, geography: HAMRA };
    const settings: SearchSettings = {
      hitsPerPage: 23,
      sort: newlyListedBasedOption,
      randomSeed: 5,
      activeSlotRule: "default",
      facets: [{ type: SearchRequestFacetType.COMPLEX, attribute: "product", uniqueAttribute: "product" }],
      slotRules: createSearchSlottingConfig({
        indexName: SearchIndexes.ADS,
        searchParams: { location: location as never },
        hitsPerSlot: [3, 8, 12],
        cityLevel: 2,
      }),
    };
    const { ids, hits, nbHits } = await readToTheEnd(collect(), settings);
    const slots = settings.slotRules?.default?.slots ?? [];
    const ofPlace = ads.filter(({ id }) => id % 3 === 1);
    expect(new Set(ids).size).toBe(ids.length);
    expect(nbHits).toBe(ofPlace.length);
    // Featured ads come from within 50 km, elite ones from the place alone, others from everywhere.
    const reachable = ads.filter(
      (ad) => ad.product === null || (ad.product === "featured" && isAround(ad)) || ad.id % 3 === 1,
    );
    expect(ids.toSorted((one, other) => one - other)).toEqual(reachable.map(({ id }) => id));
    for (const hit of hits) {
      const [filter] = slots[hit.requestIndex]?.filters ?? [];
      expect(filter?.key).toBe(`product-${hit.product ?? ProductType.NO_PRODUCT}`);
    }
    expect((await readToTheEnd(collect(), settings)).ids).toEqual(ids);
    const { facets } = await find(collect(), settings);
    expect(facets?.product).toContainEqual({
      key: "featured",
      value: "featured",
      count: ads.filter(({ product }) => product === "featured").length,
    });
  });

  it("fills every page but the last when slots borrow from the beginning", async () => {
    const ofProduct = (...filters: SearchFilter[]) => ({
      filters: filters.map((filter) => filter.serialize()),
    });
    const settings: SearchSettings = {
      hitsPerPage: 23,
      activeSlotRule: "default",
      sort: newlyListedBasedOption,
      slotRules: {
        activeFor: [SearchIndexes.ADS],
        default: {
          hitsPerSlot: [3, 8, 12],
          borrowStrategy: SlotBorrowStrategy.FROM_BEGINNING,
          slots: [
            ofProduct(new ExactFilter({ attribute: "product", value: "elite" })),
            ofProduct(new ExactFilter({ attribute: "product", value: "featured" })),
            ofProduct(new ExclusionRefinementFilter({ attribute: "product", value: ["elite", "featured"] })),
          ],
        },
      },
    };
    const { ids } = await readToTheEnd(collect(), settings);
    expect(ids.toSorted((one, other) => one - other)).toEqual(ads.map(({ id }) => id));
    expect((await find(collect(), settings)).nbPages).toBe(Math.ceil(COUNT / 23));
  });
});

describe("typed text", () => {
  it("finds places by their first letters and marks them", async () => {
    const { filters, fuzzy, searchOptions } = createLocationSuggestionsOptions(SearchIndexes.LOCATIONS.en, 2);
    const search = (value: string) =>
      find(
        collect(new QueryFilter({ value, fuzzy }), ...(filters ?? [])),
        searchOptions,
        SearchIndexes.LOCATIONS.en,
      );
    const [first, ...others] = (await search("bei")).hits as unknown as Record<string, unknown>[];
    expect(first).toMatchObject({
      externalID: "1-10",
      _highlightResult: {
        name: [{ value: "<em>Bei</em>rut" }],
        "hierarchy.name": [{ value: "<em>Bei</em>rut" }],
      },
    });
    expect(others.map(({ name }) => name).sort()).toEqual(["Achrafieh", "Hamra"]);
    expect((await search("tirpoli")).hits).toMatchObject([{ externalID: "2-22" }]);
  });

  it("completes phrases at any word, the most frequent first, beside exact matches with a category", async () => {
    const ask = async (query: string) => {
      const [response] = await connect().search([
        {
          indexName: SearchIndexes.QUERIES.en,
          filters: collect(
            new ExactFilter({ attribute: "query.exact", value: query.toLowerCase() }),
            new ExistFilter({ attribute: "category" }),
          ),
          hitsPerPage: 3,
          suggest: { mode: "completion", attribute: "query", query, length: 3, skipDuplicates: true },
        },
      ]);
      return response;
    };
    expect(
      (await ask("iP"))?.suggestions?.map(({ _highlightResult }) => _highlightResult?.query?.[0]?.value),
    ).toEqual(["used <em>iP</em>hone", "<em>iP</em>hone 13", "<em>iP</em>ad"]);
    expect(await ask("IPAD")).toMatchObject({ hits: [{ id: 4, query: { input: "iPad" } }] });
    expect((await ask("bike"))?.hits).toEqual([]);
  });
});

describe("failures", () => {
  it.each<[string, () => Promise<unknown>, object]>([
    [
      "wrong credentials",
      () =>
        connect("tester:wrong").search([
          { indexName: SearchIndexes.ADS, filters: collect(), hitsPerPage: 1 },
        ]),
      { name: "SearchResponseError", status: 401 },
    ],
    [
      "an unknown index",
      () => find(collect(), {}, "kivo-lb-production-ads-fr"),
      { name: "SearchResponseError", status: 404 },
    ],
    [
      "an undeclared field",
      () => find(collect(new ExactFilter({ attribute: "colour", value: "red" }))),
      { name: "SearchResponseError", status: 400 },
    ],
  ])("names %s", async (_, search, failure) => {
    await expect(search()).rejects.toMatchObject(failure);
  });

  it("ends a search that the cluster never answers with the app's time-out error", async () => {
    running.cluster.disturb({ action: "hang", index: "ads", kind: "hits", times: 1 });
    await expect(find(collect(), { timeoutSeconds: 0.05 })).rejects.toMatchObject({
      name: "AppErrorTimeout",
    });
    expect((await find(collect())).nbHits).toBe(COUNT);
  });

  it("fails only the searches that a test names", async () => {
    running.cluster.disturb({ action: "fail", kind: "hits", page: 2 });
    const settings = { hitsPerPage: 10 };
    expect((await find(collect(), settings)).hits).toHaveLength(10);
    await expect(find(collect(new PageFilter({ value: 2 })), settings)).rejects.toMatchObject({
      status: 503,
    });
  });

  it("names a cluster that cannot be reached as the offline queue expects", async () => {
    const backend = createKnownSearchBackend(KnownSearchBackendName.ELASTIC, {
      url: "http://127.0.0.1:1",
      credentials: "",
    });
    const search = backend.search([{ indexName: SearchIndexes.ADS, filters: collect(), hitsPerPage: 1 }]);
    await expect(search).rejects.toMatchObject({ name: "TypeError", message: "Network request failed" });
  });
});

describe("documents", () => {
  it("refuses fields that the mapping does not declare and keeps the earlier document", async () => {
    const index = running.cluster.index(SearchIndexes.ADS);
    const changed = { ...createAd(1), title: "Changed", colour: "red" };
    expect(() => index.put(changed)).toThrow(/strict.*colour/);
    const { hits } = await find(collect(new ExactFilter({ attribute: "id", value: 1 })));
    expect(hits).toMatchObject([{ title: createAd(1).title }]);
    expect(hits[0]).not.toHaveProperty("query");
    expect(hits[0]?.category[0]).not.toHaveProperty("lvl0");
  });

  it("fills another cluster with the same mappings and documents", async () => {
    const other = await startTestCluster();
    await seedCluster(running.cluster, { url: other.url, credentials: TEST_CREDENTIALS });
    expect(other.cluster.index(SearchIndexes.ADS).size).toBe(COUNT);
    const [one, same] = [running, other].map(({ cluster }) => [
      ...cluster.index(SearchIndexes.QUERIES.en).documents(),
    ]);
    await other.stop();
    expect(same).toEqual(one);
  });
});

import {
  ExactFilter,
  ExclusionRefinementFilter,
  ExistFilter,
  FilterOperator,
  InsideCircleFilter,
  newlyListedBasedOption,
  QueryFilter,
  type SearchFilter,
  SearchRequestFacetType,
  type SearchSettings,
  SlotBorrowStrategy,
} from "src/search/engine";
import { createLocationSuggestionsOptions, createSearchSlottingConfig, ProductType } from "src/search/slots";
import { describe, expect, it } from "vitest";
import type { AdDocument } from "./documents.ts";
import { SearchIndexes } from "./indexes.ts";
import { circle, createAds, createLocations, HAMRA, isAround } from "./testAds.ts";
import { collect, withTestCluster } from "./testCluster.ts";

const COUNT = 600;
const ads = createAds(COUNT);
const cluster = withTestCluster(COUNT);
const { find, readToTheEnd } = cluster;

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
      const [response] = await cluster.connect().search([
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
    expect((await ask("شقه للاي"))?.suggestions).toMatchObject([
      { _highlightResult: { query: [{ value: "<em>شقة للإيجار</em>" }] } },
    ]);
  });
});

/*
 * Tests how a search job completes its settings, picks a strategy and builds its requests, and how
 * the service runs several jobs together. The slotted settings at the top are shared by the tests,
 * which spread them into variants of their own. The last test replaces the backend by a fake that
 * records its calls, so the grouping of requests can be read from them.
 */
import { describe, expect, it, vi } from "vitest";
import { SearchRequestFacetType } from "./constants";
import { FilterCollection } from "./filters/collection";
import { ExactFilter, PageFilter } from "./filters/kinds";
import { SearchJob } from "./job";
import { DefaultSearchStrategy } from "./planners/default";
import { SearchService } from "./service";
import type { SearchRequest, SearchSettings } from "./types";

const slots = [{ filters: [] }, { filters: [] }];
const slotted: SearchSettings = {
  activeSlotRule: "default",
  slotRules: { activeFor: ["ads"], default: { hitsPerSlot: [2, 2], slots } },
};

describe("a search job", () => {
  it("completes its settings, keeping what was given", () => {
    // Zero is kept as a page size, which a plain truthiness check would lose, while a seed of 0
    // becomes 1.
    const { options } = new SearchJob("ads", new FilterCollection(), { hitsPerPage: 0, randomSeed: 0 });
    expect(options).toMatchObject({ hitsPerPage: 0, randomSeed: 1, attributesToRetrieve: "*", facets: [] });
  });

  it("uses slots only where the rules are active, and never together with chains", () => {
    // Without activeFor the rule named by activeSlotRule is not enough, so the job falls back to
    // the default strategy.
    const inactive = { ...slotted, slotRules: { default: slotted.slotRules?.default } };
    expect(new SearchJob("ads", new FilterCollection(), inactive).getStrategy()).toBeInstanceOf(
      DefaultSearchStrategy,
    );
    const chained = { ...slotted, chainGroups: { groups: [] } };
    // The strategy is chosen in the constructor, so creating the job already throws.
    expect(() => new SearchJob("ads", new FilterCollection(), chained)).toThrow(
      "Chains and slots cannot be used at the same time",
    );
  });

  it("asks for counts without the page, and not at all without facets", () => {
    const filters = new FilterCollection()
      .refine(new PageFilter({ value: 3 }))
      .refine(new ExactFilter({ attribute: "product", value: "elite" }));
    const facets = [{ type: SearchRequestFacetType.SIMPLE, attribute: "product" }];
    const request = new SearchJob("ads", filters, { facets }).buildFacetsRequest(filters);
    expect(request).toMatchObject({ hitsPerPage: 0, facets });
    expect(Object.keys(request?.filters.serialize() ?? {})).toEqual(["product"]);
    expect(new SearchJob("ads", filters).buildFacetsRequest(filters)).toBeNull();
  });

  it("shares one call with other jobs and one more with those that need a second pass", async () => {
    // Answers with one hit at most, and with none when a request asks for 0 hits.
    const search = vi.fn(async (requests: readonly SearchRequest[]) =>
      requests.map(({ indexName, hitsPerPage }) => ({
        hits: Array.from({ length: Math.min(hitsPerPage, 1) }, () => ({ indexName })),
        nbHits: 1,
        nbPages: 1,
      })),
    );
    const backend = { search: search as never, facetSearch: async () => [] };
    const jobs = [
      new SearchJob("plain", new FilterCollection(), { hitsPerPage: 5 }),
      new SearchJob("short", new FilterCollection(), {
        ...slotted,
        slotRules: { activeFor: ["short"], default: { hitsPerSlot: [2, 0], slots } },
      }),
      new SearchJob("last", new FilterCollection(), { hitsPerPage: 5 }),
    ];
    const results = await new SearchService({ backend, labelRequests: true }).fetchJobs(jobs);
    // The first slot wants two hits and finds one, so its free place goes to the second slot,
    // which takes another pass. The other two jobs are finished after the first call and are
    // absent from the second.
    expect(search.mock.calls.map(([requests]) => requests.map(({ indexName }) => indexName))).toEqual([
      ["plain", "short", "short", "last"],
      ["short", "short"],
    ]);
    // requestIndex counts within the job's own requests: "last" came fourth in the shared call and
    // still has 0.
    expect(results.map(({ hits }) => hits.map((hit) => [hit.indexName, hit.requestIndex]))).toEqual([
      [["plain", 0]],
      [
        ["short", 0],
        ["short", 1],
      ],
      [["last", 0]],
    ]);
  });
});

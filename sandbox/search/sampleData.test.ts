import { ExactFilter, mostRelevantOption, type SearchSettings } from "src/search/engine";
import { createPaidFirstWithFallbackSlottingConfig, createSearchSlottingConfig } from "src/search/slots";
import { afterAll, beforeAll, expect, it } from "vitest";
import { type RunningSandbox, startSandbox } from "../server.ts";
import type { LocationDocument } from "./documents.ts";
import { SearchIndexes } from "./indexes.ts";
import { collect, connectTo } from "./testCluster.ts";

let sandbox: RunningSandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

const findPlace = (language: "en" | "ar", level: number) =>
  [...sandbox.search.index(SearchIndexes.LOCATIONS[language]).documents()]
    .map(({ complete }) => complete as unknown as LocationDocument)
    .find((place) => place.level === level && place.geography);

const input = (location: LocationDocument | undefined) => ({
  indexName: SearchIndexes.ADS,
  searchParams: { location },
  cityLevel: 2,
});

it.each<[string, "en" | "ar", number]>([
  ["a neighbourhood", "en", 3],
  ["a city", "ar", 2],
  ["a region", "en", 1],
])(
  "brings every sample ad once from %s to everywhere, twice in the same order",
  async (_, language, level) => {
    const { readToTheEnd } = connectTo(`${sandbox.origin}/search`, "sandbox:sandbox");
    const place = findPlace(language, level);
    const vehicles = collect(new ExactFilter({ attribute: "category.slug", value: "vehicles" }));
    const base: SearchSettings = { hitsPerPage: 23, sort: mostRelevantOption, randomSeed: 42 };
    const all = await readToTheEnd(vehicles, base);
    expect(new Set(all.ids).size).toBe(all.nbHits);

    const paidFirst: SearchSettings = {
      ...base,
      activeSlotRule: "default",
      slotRules: createPaidFirstWithFallbackSlottingConfig({ ...input(place), hitsPerSlot: [23] }),
    };
    expect((await readToTheEnd(vehicles, paidFirst)).ids.toSorted()).toEqual(all.ids.toSorted());

    const grouped: SearchSettings = {
      ...base,
      activeSlotRule: "default",
      slotRules: createSearchSlottingConfig({ ...input(place), hitsPerSlot: [3, 8, 12] }),
    };
    const { ids } = await readToTheEnd(vehicles, grouped);
    expect(new Set(ids).size).toBe(ids.length);
    expect((await readToTheEnd(vehicles, grouped)).ids).toEqual(ids);
  },
);

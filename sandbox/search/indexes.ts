import { readFileSync } from "node:fs";
import { join } from "node:path";

/** The indexes of the marketplace: one of ads for both languages, the others for one language each. */
export const SearchIndexes = {
  ADS: "kivo-lb-production-ads-en",
  LOCATIONS: { en: "kivo-lb-production-locations-en", ar: "kivo-lb-production-locations-ar" },
  QUERIES: {
    en: "kivo-lb-production-frequent-search-queries-en",
    ar: "kivo-lb-production-frequent-search-queries-ar",
  },
} as const;

const MAPPING_FILES: ReadonlyMap<string, string> = new Map([
  [SearchIndexes.ADS, "ads"],
  ...Object.values(SearchIndexes.LOCATIONS).map((name): [string, string] => [name, "locations"]),
  ...Object.values(SearchIndexes.QUERIES).map((name): [string, string] => [name, "frequent-search-queries"]),
]);

export const INDEX_NAMES: readonly string[] = [...MAPPING_FILES.keys()];

/** Settings and mapping of an index, as any cluster is given them. */
export function readDefinition(indexName: string): unknown {
  const file = MAPPING_FILES.get(indexName);
  return JSON.parse(readFileSync(join(import.meta.dirname, "mappings", `${file}.json`), "utf8"));
}

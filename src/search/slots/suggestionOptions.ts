import {
  ElasticSuggestMode,
  ExistFilter,
  RangeFilter,
  SearchRequestOrder,
  SearchRequestSortType,
} from "src/search/engine";
import type { ElasticSuggestionsOptions, SuggestedCompletionsOptions } from "./suggestionTypes";

/** For the index of frequent search queries. */
export function createFreeTextSuggestionsOptions(indexName: string): ElasticSuggestionsOptions {
  return {
    indexName,
    minimumQueryLength: 2,
    suggestOptions: { attribute: "query", mode: ElasticSuggestMode.COMPLETION, length: 5 },
    // The index holds a phrase once for each category that it is searched in.
    skipDuplicates: true,
    exactMatchOptions: {
      attribute: "query.exact",
      length: 3,
      filters: [new ExistFilter({ attribute: "category" })],
      sort: {
        type: SearchRequestSortType.ATTRIBUTES,
        key: "frequency",
        attributes: [{ name: "adCount", order: SearchRequestOrder.DESC }],
      },
    },
  };
}

/** For the index of locations; deeper ones than `maxLevel` are left out. */
export function createLocationSuggestionsOptions(
  indexName: string,
  maxLevel?: number,
): SuggestedCompletionsOptions {
  return {
    indexName,
    fuzzy: { active: true, fuzziness: 2, transpositions: true },
    nameAttribute: "name",
    searchOptions: { hitsPerPage: 20, attributesToHighlight: ["name", "hierarchy.name"] },
    filters: maxLevel ? [new RangeFilter({ attribute: "level", value: { max: maxLevel } })] : [],
  };
}

/*
 * Builds the requests that strategies and jobs send: one for hits with the search's full settings,
 * one for counts alone. Both take completed settings, so defaults are not filled in here.
 */
import { FilterKeys } from "../constants";
import type { FilterCollection } from "../filters/collection";
import type { CompletedSettings } from "../settings";
import type { SearchRequest } from "../types";

export function getPage(filters: FilterCollection): number {
  // Text is converted, and what is no number falls back to 1: "3" gives 3, "x" gives 1, -2 gives
  // 1. Fractions are not rounded.
  return Math.max(1, Number(filters.getFirstFilterValue<number | string>(FilterKeys.PAGE, 1)) || 1);
}

export function createHitsRequest(
  indexName: string,
  filters: FilterCollection,
  settings: CompletedSettings,
): SearchRequest {
  return {
    indexName,
    filters,
    hitsPerPage: settings.hitsPerPage,
    facets: settings.facets,
    maxValuesPerFacet: settings.maxValuesPerFacet,
    exhaustiveNbHits: settings.exhaustiveNbHits,
    attributesToRetrieve: settings.attributesToRetrieve,
    attributesToHighlight: settings.attributesToHighlight,
    sort: settings.sort,
    randomSeed: settings.randomSeed,
    collapseOptions: settings.collapseOptions,
  };
}

/** Only counts, of all documents that the filters match; null when the search asks for none. */
export function createFacetsRequest(
  indexName: string,
  filters: FilterCollection,
  { facets, maxValuesPerFacet }: CompletedSettings,
): SearchRequest | null {
  if (facets.length === 0) {
    return null;
  }
  // The filters are copied without their page and offset, so the caller's collection keeps both.
  return {
    indexName,
    hitsPerPage: 0,
    filters: filters.copy([FilterKeys.PAGE, FilterKeys.OFFSET]),
    attributesToRetrieve: [],
    attributesToHighlight: [],
    facets,
    maxValuesPerFacet,
    exhaustiveNbHits: false,
    collapseOptions: {},
  };
}

import { computeIndexName, ErrorTracker, getI18n, select } from "src/core";
import type { Location } from "src/domain";
import {
  ExactFilter,
  FilterCollection,
  RefinementFilter,
  requireSearchBackend,
  SearchJob,
  SearchRequestOrder,
  SearchRequestSortType,
  SearchService,
  type SortOption,
} from "src/search/engine";
import { call, type SagaGenerator } from "typed-redux-saga";

const SHALLOWEST_FIRST: SortOption = {
  type: SearchRequestSortType.ATTRIBUTES,
  key: "levelOrder",
  attributes: [{ name: "level", order: SearchRequestOrder.ASC }],
};

type Attribute = "slug" | "externalID";

/** Whole location records, the shallowest first. */
function* findLocations(
  value: string | readonly string[],
  attribute: Attribute,
): SagaGenerator<readonly Location[]> {
  const isSingle = typeof value === "string";
  if (!isSingle && value.length === 0) {
    return [];
  }
  const backend = yield* select(requireSearchBackend);
  const filter = isSingle
    ? new ExactFilter({ attribute, value })
    : new RefinementFilter({ attribute, value });
  const job = new SearchJob(
    computeIndexName(getI18n().language).locations,
    new FilterCollection().refine(filter),
    { exhaustiveNbHits: false, hitsPerPage: isSingle ? 1 : value.length, sort: SHALLOWEST_FIRST },
  );
  const service = new SearchService({ backend });
  const { hits } = yield* call(() => service.fetchJob<Location>(job));
  return hits;
}

/** A failure is reported and finds none. */
function* fetchLocationByAttribute(
  value: string | readonly string[],
  attribute: Attribute,
): SagaGenerator<readonly Location[]> {
  try {
    return yield* findLocations(value, attribute);
  } catch (error) {
    ErrorTracker.captureException(error);
    return [];
  }
}

export const fetchLocationBySlug = (slug: string | readonly string[]) =>
  fetchLocationByAttribute(slug, "slug");

export const fetchLocationByExternalID = (externalID: string | readonly string[]) =>
  fetchLocationByAttribute(externalID, "externalID");

/** Throws when the look-up fails, which is not the same as a place that does not exist. */
export function* lookUpLocation(externalID: string): SagaGenerator<Location | null> {
  return (yield* findLocations(externalID, "externalID"))[0] ?? null;
}

export const fetchLocationsByExternalIDs = (externalIDs: readonly string[]) =>
  fetchLocationByExternalID(externalIDs);

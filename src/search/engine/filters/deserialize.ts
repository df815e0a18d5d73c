/*
 * Turns stored filters back into instances: the stored type picks a class from a table, and that
 * class's constructor receives the stored data as its options.
 */
import { SearchRequestError } from "../errors";
import type { SearchFilter } from "./filter";
import {
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  ExistFilter,
  InsideCircleFilter,
  InsidePolygonFilter,
  NotTogetherFilter,
  ObjectExactFilter,
  OutsideCircleFilter,
  PageFilter,
  QueryFilter,
  RangeFilter,
  RefinementFilter,
} from "./kinds";
import type { SerializedFilter } from "./types";

// Stored filters are the filters' own options, so each kind is rebuilt from what it wrote.
type FilterKind = new (options: never) => SearchFilter;

/**
 * Keyed by the same TYPE_NAME that serialize writes as type. A kind left out of this list could be
 * stored but not read again.
 */
const KINDS: ReadonlyMap<string, FilterKind> = new Map<string, FilterKind>(
  [
    ExactFilter,
    ObjectExactFilter,
    RefinementFilter,
    ExclusionFilter,
    ExclusionRefinementFilter,
    NotTogetherFilter,
    RangeFilter,
    QueryFilter,
    PageFilter,
    ExistFilter,
    InsideCircleFilter,
    OutsideCircleFilter,
    InsidePolygonFilter,
  ].map((kind) => [kind.TYPE_NAME, kind]),
);

export function deserializeFilter(serialized: SerializedFilter): SearchFilter {
  const Kind = KINDS.get(serialized.type);
  if (Kind === undefined) {
    throw new SearchRequestError(`Unknown kind of filter: ${serialized.type}`);
  }
  // The cast skips type checks, so a value of the wrong shape passes unnoticed here.
  return new Kind(serialized as never);
}

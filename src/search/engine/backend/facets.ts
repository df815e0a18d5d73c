import type * as estypes from "@elastic/elasticsearch/lib/api/types";
import { readEach } from "src/core";
import { SearchRequestFacetType } from "../constants";
import { FilterCollection } from "../filters/collection";
import { deserializeFilter } from "../filters/deserialize";
import type { AttributeMatch, FacetCount, FacetRequest, SearchFacets, SearchRequest } from "../types";
import { type Clause, type Condition, toConditions } from "./clauses";

type Aggregations = Record<string, estypes.AggregationsAggregationContainer>;

const DEFAULT_FACET_SIZE = 100;
/** Each part of a cluster names its own most frequent values; with fewer than these, the sums would be estimates. */
const VALUES_OF_A_SHARD = 1000;

const isAmong = (attribute: string, matches: readonly AttributeMatch[]) =>
  matches.some((match) =>
    match.exact ? attribute === match.attribute : attribute.startsWith(match.attribute),
  );

/** A condition made of several filters is left out as a whole when the facet leaves out one of them. */
function appliesTo(facet: FacetRequest, { attributes }: Condition): boolean {
  const { includedFilterAttributes: included, excludedFilterAttributes: excluded = [] } = facet;
  return attributes.every(
    (attribute) => (!included || isAmong(attribute, included)) && !isAmong(attribute, excluded),
  );
}

const countedAttribute = ({ type, attribute, uniqueAttribute }: FacetRequest) =>
  type === SearchRequestFacetType.COMPLEX ? (uniqueAttribute ?? attribute) : attribute;

interface FacetedConditions {
  /** What every facet and the hits have in common. */
  shared: Clause[];
  /** What only the hits and some facets must meet. */
  ofHits: Clause[];
  aggregations: Aggregations;
}

/** Facets may leave out filters of the search, so these must not narrow what is counted. */
export function divideConditions(
  request: SearchRequest,
  conditions: readonly Condition[],
): FacetedConditions {
  const facets = request.facets ?? [];
  const isShared = (condition: Condition) => facets.every((facet) => appliesTo(facet, condition));
  const ofHits = conditions.filter((condition) => !isShared(condition));
  const aggregations = facets.map((facet, position): [string, estypes.AggregationsAggregationContainer] => {
    const size = facet.size || request.maxValuesPerFacet || DEFAULT_FACET_SIZE;
    const own = new FilterCollection().refineMultiple((facet.filters ?? []).map(deserializeFilter));
    const applying = [...ofHits.filter((condition) => appliesTo(facet, condition)), ...toConditions(own)];
    return [
      String(position),
      {
        filter: { bool: { filter: applying.map(({ clause }) => clause) } },
        aggs: {
          values: {
            terms: {
              field: countedAttribute(facet),
              size,
              shard_size: Math.max(size, VALUES_OF_A_SHARD),
              order: [{ _count: "desc" }, { _key: "asc" }],
            },
          },
        },
      },
    ];
  });
  return {
    shared: conditions.filter(isShared).map(({ clause }) => clause),
    ofHits: ofHits.map(({ clause }) => clause),
    aggregations: Object.fromEntries(aggregations),
  };
}

interface Bucket {
  key: string | number;
  doc_count: number;
}

interface FilteredCounts {
  values?: { buckets?: Bucket[] };
}

/** Several facets may come back under one name; their counts then follow one another. */
export function readFacets(requested: readonly FacetRequest[], aggregations: unknown): SearchFacets {
  const answered = (aggregations ?? {}) as Record<string, FilteredCounts | undefined>;
  const facets: Record<string, FacetCount[]> = {};
  requested.forEach((facet, position) => {
    const buckets = answered[position]?.values?.buckets;
    const counts = readEach(Array.isArray(buckets) ? buckets : [], ({ key, doc_count: count }) =>
      facet.type === SearchRequestFacetType.COMPLEX ? { key, value: key, count } : { value: key, count },
    );
    facets[facet.attribute] = [...(facets[facet.attribute] ?? []), ...counts];
  });
  return facets;
}

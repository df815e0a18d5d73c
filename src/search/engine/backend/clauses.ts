import type * as estypes from "@elastic/elasticsearch/lib/api/types";
import { FilterKeys, FilterOperator } from "../constants";
import { SearchRequestError } from "../errors";
import type { FilterCollection } from "../filters/collection";
import { deserializeFilter } from "../filters/deserialize";
import type { SearchFilter } from "../filters/filter";
import {
  type Circle,
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  ExistFilter,
  InsideCircleFilter,
  InsidePolygonFilter,
  NotTogetherFilter,
  ObjectExactFilter,
  OutsideCircleFilter,
  type PolygonPoints,
  QueryFilter,
  RangeFilter,
  RefinementFilter,
} from "../filters/kinds";
import { textClause } from "./text";

export type Clause = estypes.QueryDslQueryContainer;

/** One condition on the documents, with the attributes that it tests. */
export interface Condition {
  attributes: readonly string[];
  clause: Clause;
}

const not = (clause: Clause | null): Clause | null => clause && { bool: { must_not: [clause] } };

function term(attribute: string, value: string | number | boolean | null | undefined): Clause | null {
  return value === null || value === undefined ? null : { term: { [attribute]: value } };
}

function terms(attribute: string, values: RefinementFilter["value"]): Clause | null {
  const given = (values ?? []).filter((value) => value !== null);
  return given.length === 0 ? null : { terms: { [attribute]: given } };
}

const isBound = (bound: unknown): bound is number => Number.isFinite(bound);

function range(attribute: string, bounds: RangeFilter["value"]): Clause | null {
  const given = {
    ...(isBound(bounds?.min) ? { gte: bounds.min } : {}),
    ...(isBound(bounds?.max) ? { lte: bounds.max } : {}),
  };
  return Object.keys(given).length === 0 ? null : { range: { [attribute]: given } };
}

function circle(attribute: string, value: Circle | null | undefined): Clause | null {
  if (!value) {
    return null;
  }
  const { radius, areaUnit, coordinates } = value;
  // The cluster refuses a circle without a size, and with it the whole search.
  if (!(radius > 0)) {
    return { match_none: {} };
  }
  return {
    geo_distance: {
      distance: `${radius}${areaUnit}`,
      [attribute]: { lat: coordinates.lat, lon: coordinates.lng },
    },
  };
}

function polygon(attribute: string, points: PolygonPoints | null | undefined): Clause | null {
  const numbers = (points ?? []).flat();
  if (numbers.length === 0) {
    return null;
  }
  const corners: [lng: number, lat: number][] = [];
  for (let index = 0; index + 1 < numbers.length; index += 2) {
    corners.push([numbers[index + 1] as number, numbers[index] as number]);
  }
  const [first] = corners;
  const last = corners.at(-1);
  const closed = first && (first[0] !== last?.[0] || first[1] !== last[1]) ? [...corners, first] : corners;
  return { geo_shape: { [attribute]: { shape: { type: "polygon", coordinates: [closed] } } } };
}

const together = (filters: NotTogetherFilter["value"]): Clause => ({
  bool: { filter: filters.flatMap((filter) => toClause(deserializeFilter(filter)) ?? []) },
});

/** What the filter asks of a document; null when it asks nothing, as a filter without a value does. */
function toClause(filter: SearchFilter): Clause | null {
  const { attribute } = filter;
  if (filter instanceof QueryFilter) return textClause(filter);
  if (filter instanceof ExactFilter) return term(attribute, filter.value);
  if (filter instanceof ObjectExactFilter) return term(attribute, filter.value?.externalID);
  if (filter instanceof RefinementFilter) return terms(attribute, filter.value);
  if (filter instanceof RangeFilter) return range(attribute, filter.value);
  if (filter instanceof ExistFilter) return { exists: { field: attribute } };
  if (filter instanceof InsideCircleFilter) return circle(attribute, filter.value);
  // Ads of unknown places lie outside too, or a search that widens its circle would never come to them.
  if (filter instanceof OutsideCircleFilter) return not(circle(attribute, filter.value));
  if (filter instanceof InsidePolygonFilter) return polygon(attribute, filter.value);
  if (filter instanceof ExclusionFilter) return not(term(attribute, filter.value));
  if (filter instanceof ExclusionRefinementFilter) return not(terms(attribute, filter.value));
  if (filter instanceof NotTogetherFilter) return not(together(filter.value));
  throw new SearchRequestError(`The search cluster knows no filter of the kind ${filter.typeName}`);
}

/** Every condition must hold; the filters joined by "or" make up one condition. */
export function toConditions(filters: FilterCollection): Condition[] {
  const conditions: Condition[] = [];
  const alternatives: Condition[] = [];
  filters.copy([FilterKeys.PAGE, FilterKeys.OFFSET]).forEach((filter) => {
    const clause = toClause(filter);
    if (clause) {
      const group = filter.operator === FilterOperator.OR ? alternatives : conditions;
      group.push({ attributes: [filter.attribute], clause });
    }
  });
  if (alternatives.length > 0) {
    conditions.push({
      attributes: alternatives.flatMap(({ attributes }) => attributes),
      clause: { bool: { should: alternatives.map(({ clause }) => clause), minimum_should_match: 1 } },
    });
  }
  return conditions;
}

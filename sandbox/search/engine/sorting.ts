import { PointColumn } from "./columns.ts";
import type { DocumentIndex } from "./documentIndex.ts";
import { refuse } from "./errors.ts";
import { distanceBetween, readPlace } from "./geometry.ts";
import type { QueryResult } from "./queries.ts";
import { readList, readNamed, readRecord } from "./read.ts";

type Order = "asc" | "desc";

/** Numbers to compare documents by; not a number: the document comes last. */
interface SortKey {
  of: (document: number) => number;
  order: Order;
}

const readOrder = (value: unknown, fallback: Order): Order =>
  value === undefined || value === "asc" || value === "desc"
    ? (value ?? fallback)
    : refuse(`No order [${value}]`);

function byDistance(index: DocumentIndex, value: unknown): SortKey {
  const { order, unit, ...point } = readRecord(value, "_geo_distance");
  const [field, place] = readNamed(point, "_geo_distance");
  const column = index.column(field);
  if (!(column instanceof PointColumn) || (unit !== undefined && unit !== "m")) {
    return refuse(`field [${field}] cannot be sorted by distance`);
  }
  const centre = readPlace(place);
  return {
    of: (document) => {
      const own = column.places[document];
      return own ? distanceBetween(centre, own) : Number.POSITIVE_INFINITY;
    },
    order: readOrder(order, "asc"),
  };
}

function byField(index: DocumentIndex, field: string, value: unknown): SortKey {
  const settings = readRecord(value, field, ["order", "missing", "unmapped_type"]);
  if (settings.missing !== undefined && settings.missing !== "_last") {
    refuse("[missing] here can only be _last");
  }
  const order = readOrder(settings.order, "asc");
  const column = index.valueColumn(field);
  if (!column && settings.unmapped_type === undefined) {
    refuse(`No mapping found for [${field}] in order to sort on`, "query_shard_exception");
  }
  const keys = column?.sortKeys(order, index.length);
  return { of: (document) => keys?.[document] ?? Number.NaN, order };
}

function readSort(index: DocumentIndex, sort: unknown, score: QueryResult["score"]): SortKey[] {
  return readList(sort).map((entry) => {
    const [name, value] = readNamed(entry, "sort");
    if (name === "_score") {
      const { order } = readRecord(value, name, ["order"]);
      return { of: score ?? (() => 0), order: readOrder(order, "desc") };
    }
    return name === "_geo_distance" ? byDistance(index, value) : byField(index, name, value);
  });
}

function compareKeys(one: number, other: number, order: Order): number {
  if (Number.isNaN(one) || Number.isNaN(other)) {
    return Number(Number.isNaN(one)) - Number(Number.isNaN(other));
  }
  return one === other ? 0 : one < other === (order === "asc") ? -1 : 1;
}

/** The first documents in the order asked for; equal ones as they were added. */
export function sortDocuments(
  index: DocumentIndex,
  documents: readonly number[],
  sort: unknown,
  score: QueryResult["score"],
  count: number,
): number[] {
  const keys = readSort(index, sort ?? [{ _score: { order: "desc" } }], score).map(({ of, order }) => ({
    values: Float64Array.from(documents, of),
    order,
  }));
  const compare = (one: number, other: number): number => {
    for (const { values, order } of keys) {
      const result = compareKeys(values[one] ?? 0, values[other] ?? 0, order);
      if (result !== 0) {
        return result;
      }
    }
    return one - other;
  };
  return selectFirst(documents.length, count, compare).map((position) => documents[position] ?? 0);
}

/** Sorting everything for one page would take most of a search's time: only what can still be on it is kept. */
function selectFirst(
  length: number,
  count: number,
  compare: (one: number, other: number) => number,
): number[] {
  let kept: number[] = [];
  let worst: number | undefined;
  for (let position = 0; position < length; position += 1) {
    if (worst === undefined || compare(position, worst) < 0) {
      kept.push(position);
      if (kept.length >= 2 * count + 100) {
        kept = kept.sort(compare).slice(0, count);
        worst = kept.at(-1);
      }
    }
  }
  return kept.sort(compare).slice(0, count);
}

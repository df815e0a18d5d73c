import type { Bitset } from "./bitset.ts";
import type { DocumentIndex } from "./documentIndex.ts";
import { refuse } from "./errors.ts";
import { runQuery } from "./queries.ts";
import { type Json, readInteger, readRecord } from "./read.ts";

const MOST_FREQUENT_FIRST = JSON.stringify([{ _count: "desc" }, { _key: "asc" }]);
const DEFAULT_BUCKETS = 10;

function countTerms(index: DocumentIndex, body: unknown, matches: Bitset) {
  const { field, size, order } = readRecord(body, "terms", ["field", "size", "shard_size", "order"]);
  if (order !== undefined && JSON.stringify(order) !== MOST_FREQUENT_FIRST) {
    return refuse("[terms] here knows only the order by count, then by key");
  }
  const column = index.valueColumn(String(field));
  const counts: number[] = [];
  for (const document of column ? matches.members() : []) {
    for (const value of column?.valuesOf(document) ?? []) {
      counts[value] = (counts[value] ?? 0) + 1;
    }
  }
  const found = Object.entries(counts).map(([value, doc_count]) => ({
    key: column?.values[Number(value)] ?? "",
    doc_count,
  }));
  found.sort((one, other) => other.doc_count - one.doc_count || (one.key < other.key ? -1 : 1));
  const shown = readInteger(size, "terms.size", DEFAULT_BUCKETS);
  if (shown === 0) {
    return refuse("[size] must be greater than 0. Found [0] in [terms]", "illegal_argument_exception");
  }
  return {
    doc_count_error_upper_bound: 0,
    sum_other_doc_count: found.slice(shown).reduce((sum, { doc_count }) => sum + doc_count, 0),
    buckets: found.slice(0, shown),
  };
}

export function aggregate(index: DocumentIndex, aggregations: unknown, matches: Bitset): Json {
  return Object.fromEntries(
    Object.entries(readRecord(aggregations, "aggs")).map(([name, value]) => {
      const { filter, terms, aggs } = readRecord(value, name, ["filter", "terms", "aggs"]);
      if (terms !== undefined) {
        return [name, countTerms(index, terms, matches)];
      }
      if (filter === undefined) {
        return refuse(`Missing definition for aggregation [${name}]`);
      }
      const narrowed = matches.and(runQuery(index, filter).matches);
      return [name, { doc_count: narrowed.size, ...(aggs ? aggregate(index, aggs, narrowed) : {}) }];
    }),
  );
}

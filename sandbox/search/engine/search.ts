import { aggregate } from "./aggregations.ts";
import { suggest } from "./completion.ts";
import type { DocumentIndex } from "./documentIndex.ts";
import { refuse } from "./errors.ts";
import { createHighlighter } from "./highlight.ts";
import { runQuery } from "./queries.ts";
import { type Json, readInteger, readRecord } from "./read.ts";
import { sortDocuments } from "./sorting.ts";

const KEYS = [
  "from",
  "size",
  "query",
  "post_filter",
  "aggs",
  "sort",
  "_source",
  "track_total_hits",
  "highlight",
  "collapse",
  "suggest",
];

const MAX_RESULT_WINDOW = 10_000;
const DEFAULT_TOTAL = 10_000;

function readWindow(body: Json): { from: number; size: number } {
  const from = readInteger(body.from, "from", 0);
  const size = readInteger(body.size, "size", 10);
  return from + size <= MAX_RESULT_WINDOW
    ? { from, size }
    : refuse(
        `Result window is too large, from + size must be less than or equal to: [${MAX_RESULT_WINDOW}] but was [${from + size}]`,
        "illegal_argument_exception",
      );
}

function readTotal(count: number, track: unknown): Json | undefined {
  const most = track === true ? count : Number(track ?? DEFAULT_TOTAL);
  if (track === false) {
    return undefined;
  }
  return count > most ? { value: most, relation: "gte" } : { value: count, relation: "eq" };
}

function pick(source: Json, paths: readonly string[]): Json {
  const names = new Set(paths.map((path) => path.split(".")[0]));
  return Object.fromEntries(
    Object.entries(source).flatMap(([name, value]): [string, unknown][] => {
      if (paths.includes(name)) {
        return [[name, value]];
      }
      if (!names.has(name) || typeof value !== "object" || value === null) {
        return [];
      }
      const below = paths
        .filter((path) => path.startsWith(`${name}.`))
        .map((path) => path.slice(name.length + 1));
      return [
        [name, Array.isArray(value) ? value.map((entry) => pick(entry, below)) : pick(value as Json, below)],
      ];
    }),
  );
}

function createSourceFilter(wanted: unknown): (source: Json) => Json | undefined {
  if (wanted === false) {
    return () => undefined;
  }
  // As on a real cluster, an empty list asks for everything.
  return Array.isArray(wanted) && wanted.length > 0 ? (source) => pick(source, wanted) : (source) => source;
}

function collapseBy(
  index: DocumentIndex,
  collapse: unknown,
  documents: readonly number[],
): readonly number[] {
  if (collapse === undefined) {
    return documents;
  }
  const column = index.valueColumn(String(readRecord(collapse, "collapse", ["field"]).field));
  const seen = new Set<number | undefined>();
  return documents.filter((document) => {
    const value = column?.valuesOf(document)[0];
    const isFirst = !seen.has(value);
    seen.add(value);
    return isFirst;
  });
}

/** Answers one search as the clusters do; refuses whatever it does not know. */
export function searchIndex(index: DocumentIndex, request: unknown): Json {
  const startedAt = performance.now();
  const body = readRecord(request, "search", KEYS);
  const { from, size } = readWindow(body);
  const found = runQuery(index, body.query ?? { bool: {} });
  const matches = found.matches.and(index.live);
  const ofHits = body.post_filter ? matches.and(runQuery(index, body.post_filter).matches) : matches;
  const documents = ofHits.members();
  const needed = body.collapse === undefined ? from + size : documents.length;
  const sorted = size > 0 ? sortDocuments(index, documents, body.sort, found.score, needed) : [];
  const shown = collapseBy(index, body.collapse, sorted).slice(from, from + size);
  const toSource = createSourceFilter(body._source);
  const toHighlight = body.highlight ? createHighlighter(index, body.highlight) : undefined;
  return {
    took: Math.round(performance.now() - startedAt),
    timed_out: false,
    _shards: { total: 1, successful: 1, skipped: 0, failed: 0 },
    hits: {
      total: readTotal(documents.length, body.track_total_hits),
      max_score: null,
      hits: shown.map((document) => {
        const { id, source } = index.getDocument(document);
        const highlight = toHighlight?.(source);
        return {
          _index: index.name,
          _id: id,
          _score: found.score?.(document) ?? null,
          _source: toSource(source),
          ...(highlight && Object.keys(highlight).length > 0 ? { highlight } : {}),
        };
      }),
    },
    ...(body.aggs ? { aggregations: aggregate(index, body.aggs, matches) } : {}),
    ...(body.suggest ? { suggest: suggest(index, body.suggest, toSource) } : {}),
    status: 200,
  };
}

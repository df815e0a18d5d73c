import { Bitset } from "./bitset.ts";
import { PointColumn, type Value } from "./columns.ts";
import type { DocumentIndex } from "./documentIndex.ts";
import { refuse } from "./errors.ts";
import { distanceBetween, isInside, readDistance, readPlace, readRing } from "./geometry.ts";
import { readList, readNamed, readRecord } from "./read.ts";
import { searchText } from "./textQuery.ts";

export interface QueryResult {
  matches: Bitset;
  /** Absent: every match scores 0. */
  score?: (document: number) => number;
}

type Clause = (index: DocumentIndex, body: unknown) => QueryResult;

const among = (index: DocumentIndex, documents: Iterable<number>): QueryResult => ({
  matches: Bitset.of(index.length, documents),
});

const term: Clause = (index, body) => {
  const [field, value] = readNamed(body, "term");
  const wanted =
    typeof value === "object" && value !== null ? readRecord(value, field, ["value"]).value : value;
  return among(index, index.valueColumn(field)?.documentsWith(wanted) ?? []);
};

const terms: Clause = (index, body) => {
  const [field, values] = readNamed(body, "terms");
  if (!Array.isArray(values)) {
    return refuse(`[terms] query requires a list of values for [${field}]`);
  }
  const column = index.valueColumn(field);
  return among(index, column ? values.flatMap((value) => [...column.documentsWith(value)]) : []);
};

const BOUNDS: Record<string, (value: Value, bound: Value) => boolean> = {
  gte: (value, bound) => value >= bound,
  lte: (value, bound) => value <= bound,
  gt: (value, bound) => value > bound,
  lt: (value, bound) => value < bound,
};

const range: Clause = (index, body) => {
  const [field, value] = readNamed(body, "range");
  const bounds = Object.entries(readRecord(value, field, Object.keys(BOUNDS)));
  const column = index.valueColumn(field);
  if (!column) {
    return among(index, []);
  }
  const checks = bounds.map(([name, bound]) => ({ holds: BOUNDS[name], bound: column.convert(bound) }));
  return among(
    index,
    column.documentsWhere((candidate) => checks.every(({ holds, bound }) => holds?.(candidate, bound))),
  );
};

function documentsWithValue(index: DocumentIndex, field: string): number[] {
  if (index.isObject(field)) {
    return index.fieldsOf(field).flatMap((child) => documentsWithValue(index, child));
  }
  const column = index.column(field);
  return column instanceof PointColumn
    ? [...column.places.keys()].filter((document) => column.places[document])
    : index.live.members().filter((document) => index.valueColumn(field)?.has(document));
}

const exists: Clause = (index, body) =>
  among(index, documentsWithValue(index, String(readRecord(body, "exists", ["field"]).field)));

function documentsAt(
  index: DocumentIndex,
  field: string,
  isWanted: (place: { lat: number; lon: number }) => boolean,
) {
  const column = index.column(field);
  if (!(column instanceof PointColumn)) {
    return refuse(`field [${field}] is not a geo_point field`, "query_shard_exception");
  }
  const found: number[] = [];
  column.places.forEach((place, document) => {
    if (place && isWanted(place)) {
      found.push(document);
    }
  });
  return among(index, found);
}

const geoDistance: Clause = (index, body) => {
  const { distance, ...point } = readRecord(body, "geo_distance");
  const [field, value] = readNamed(point, "geo_distance");
  const centre = readPlace(value);
  const radius = readDistance(distance);
  if (radius === 0) {
    return refuse("distance must be greater than zero", "illegal_argument_exception");
  }
  return documentsAt(index, field, (place) => distanceBetween(centre, place) <= radius);
};

const geoShape: Clause = (index, body) => {
  const [field, value] = readNamed(body, "geo_shape");
  const { type, coordinates } = readRecord(readRecord(value, field, ["shape"]).shape, "shape", [
    "type",
    "coordinates",
  ]);
  if (type !== "polygon") {
    return refuse(`shape [${type}] is not known here`);
  }
  const ring = readRing(readList(coordinates)[0]);
  return documentsAt(index, field, (place) => isInside(ring, place));
};

const BOOL_KEYS = ["filter", "must", "must_not", "should", "minimum_should_match"];

const bool: Clause = (index, body) => {
  const {
    filter = [],
    must = [],
    must_not = [],
    should = [],
    minimum_should_match,
  } = readRecord(body, "bool", BOOL_KEYS);
  const required = [...readList(filter).map((clause) => ({ ...runQuery(index, clause), score: undefined }))];
  const scored = readList(must).map((clause) => runQuery(index, clause));
  const optional = readList(should).map((clause) => runQuery(index, clause));
  let matches = index.live;
  for (const result of [...required, ...scored]) {
    matches = matches.and(result.matches);
  }
  const mustMeetOne =
    minimum_should_match === undefined
      ? optional.length > 0 && required.length + scored.length === 0
      : Number(minimum_should_match) > 0;
  if (mustMeetOne) {
    matches = matches.and(optional.reduce((all, result) => all.or(result.matches), new Bitset(index.length)));
  }
  for (const clause of readList(must_not)) {
    matches = matches.without(runQuery(index, clause).matches);
  }
  const scoring = [...scored, ...optional].filter(({ score }) => score);
  return {
    matches,
    ...(scoring.length > 0
      ? {
          score: (document) =>
            scoring.reduce(
              (sum, result) => sum + (result.matches.has(document) ? (result.score?.(document) ?? 0) : 0),
              0,
            ),
        }
      : {}),
  };
};

const constantScore: Clause = (index, body) => {
  const { filter, boost = 1 } = readRecord(body, "constant_score", ["filter", "boost"]);
  return { matches: runQuery(index, filter).matches, score: () => Number(boost) };
};

/** The same number for the same seed and value, spread evenly from 0 to 1. */
function hash(seed: string, value: Value): number {
  let bits = 0x811c9dc5;
  for (const character of `${seed}/${value}`) {
    bits = Math.imul(bits ^ (character.codePointAt(0) ?? 0), 0x01000193);
  }
  bits = Math.imul(bits ^ (bits >>> 15), 0x2c1b3c6d);
  bits = Math.imul(bits ^ (bits >>> 12), 0x297a2d39);
  return ((bits ^ (bits >>> 15)) >>> 0) / 2 ** 32;
}

const functionScore: Clause = (index, body) => {
  const { query, functions, boost_mode } = readRecord(body, "function_score", [
    "query",
    "functions",
    "boost_mode",
  ]);
  const [only, ...others] = readList(functions);
  if (others.length > 0 || boost_mode !== "sum") {
    return refuse("[function_score] here takes one function, whose value is added to the score");
  }
  const { random_score } = readRecord(only, "functions", ["random_score"]);
  const { seed, field } = readRecord(random_score, "random_score", ["seed", "field"]);
  const column = index.valueColumn(String(field));
  const { matches, score } = runQuery(index, query);
  return {
    matches,
    score: (document) =>
      (score?.(document) ?? 0) + hash(String(seed), column?.values[column.valuesOf(document)[0] ?? -1] ?? ""),
  };
};

const multiMatch: Clause = (index, body) => {
  const { matches, scores } = searchText(index, body);
  return { matches, score: (document) => scores.get(document) ?? 0 };
};

const CLAUSES: Record<string, Clause> = {
  bool,
  constant_score: constantScore,
  exists,
  function_score: functionScore,
  geo_distance: geoDistance,
  geo_shape: geoShape,
  match_none: (index) => among(index, []),
  multi_match: multiMatch,
  range,
  term,
  terms,
};

/** Clauses whose result is worth keeping: slots and their second pass ask for the same ones. */
const REMEMBERED = new Set(["exists", "geo_distance", "geo_shape", "multi_match", "range", "term", "terms"]);
const MOST_REMEMBERED = 500;

export function runQuery(index: DocumentIndex, query: unknown): QueryResult {
  const [name, body] = readNamed(query, "query");
  const clause = CLAUSES[name];
  if (!clause) {
    return refuse(`unknown query [${name}]`);
  }
  if (!REMEMBERED.has(name)) {
    return clause(index, body);
  }
  const key = JSON.stringify(query);
  const result = index.remembered.get(key) ?? clause(index, body);
  if (index.remembered.size >= MOST_REMEMBERED) {
    index.remembered.clear();
  }
  index.remembered.set(key, result);
  return result;
}

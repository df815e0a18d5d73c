import { Bitset } from "./bitset.ts";
import type { DocumentIndex } from "./documentIndex.ts";
import { refuse } from "./errors.ts";
import { countErrors, readFuzziness } from "./fuzzy.ts";
import { readRecord, readText } from "./read.ts";
import type { Postings, TextColumn } from "./textColumn.ts";

const KEYS = [
  "query",
  "fields",
  "operator",
  "type",
  "fuzziness",
  "prefix_length",
  "fuzzy_transpositions",
  "max_expansions",
];

/** A word of the index that a typed word stands for; fewer errors weigh more. */
interface Variant {
  word: string;
  postings: Postings;
  weight: number;
}

export type Scores = Map<number, number>;

interface TextQuery {
  matches: Bitset;
  scores: Scores;
}

interface Tolerance {
  errorsAllowed: (word: string) => number;
  prefixLength: number;
  transpositions: boolean;
  mostVariants: number;
}

const MOST_VARIANTS = 50;

/** Every word of the column that the typed word may mean. */
export function findVariants(column: TextColumn, typed: string, tolerance: Tolerance): Variant[] {
  const most = tolerance.errorsAllowed(typed);
  if (most === 0) {
    const postings = column.words.get(typed);
    return postings ? [{ word: typed, postings, weight: 1 }] : [];
  }
  const prefix = typed.slice(0, tolerance.prefixLength);
  const variants: Variant[] = [];
  for (const [word, postings] of column.words) {
    if (word.startsWith(prefix)) {
      const errors = countErrors(typed, word, most, tolerance.transpositions);
      if (errors <= most) {
        variants.push({ word, postings, weight: 1 - errors / Math.min(typed.length, word.length) });
      }
    }
  }
  return variants.sort((one, other) => other.weight - one.weight).slice(0, tolerance.mostVariants);
}

interface ReadTextQuery {
  text: string;
  fields: string[];
  isPhrase: boolean;
  needsAllWords: boolean;
  tolerance: Tolerance;
}

export function readTextQuery(value: unknown): ReadTextQuery {
  const body = readRecord(value, "multi_match", KEYS);
  const isPhrase = body.type === "phrase";
  if (!isPhrase && body.type !== undefined) {
    refuse(`[multi_match] type [${body.type}] is not known here`);
  }
  if (isPhrase && body.fuzziness !== undefined) {
    refuse("Fuzziness not allowed for type [phrase]", "parse_exception");
  }
  const operator = String(body.operator ?? "or").toLowerCase();
  if (!["and", "or"].includes(operator)) {
    refuse(`operator needs to be either and or or, got [${operator}]`);
  }
  return {
    text: readText(body.query, "multi_match.query"),
    fields: Array.isArray(body.fields)
      ? body.fields.map(String)
      : refuse("[multi_match] needs a list of fields"),
    isPhrase,
    needsAllWords: operator === "and",
    tolerance: {
      errorsAllowed: readFuzziness(body.fuzziness),
      prefixLength: Number(body.prefix_length ?? 0),
      transpositions: body.fuzzy_transpositions !== false,
      mostVariants: Number(body.max_expansions ?? MOST_VARIANTS),
    },
  };
}

/** How much one word says about a document: rare words in short texts weigh most. */
function scoreWord(column: TextColumn, variants: readonly Variant[], documentCount: number): Scores {
  const scores: Scores = new Map();
  // All variants count as equally rare, or a seldom one would beat the word that was typed.
  const holders = Math.max(0, ...variants.map(({ postings }) => postings.size));
  const rarity = Math.log(1 + (documentCount - holders + 0.5) / (holders + 0.5));
  for (const { postings, weight } of variants) {
    for (const [document, positions] of postings) {
      const frequency =
        positions.length / (positions.length + 1.2 * (0.25 + 0.75 * column.relativeLength(document)));
      scores.set(document, Math.max(scores.get(document) ?? 0, weight * rarity * frequency));
    }
  }
  return scores;
}

function hasPhrase(words: readonly (Postings | undefined)[], document: number): boolean {
  const starts = words[0]?.get(document) ?? [];
  return starts.some((start) =>
    words.every((postings, offset) => postings?.get(document)?.includes(start + offset)),
  );
}

function searchField(index: DocumentIndex, field: string, query: ReadTextQuery): Scores {
  const column = index.textColumn(field);
  if (!column) {
    return new Map();
  }
  const words = [...new Set(column.analyzeQuery(query.text).map(({ term }) => term))];
  const byWord = words.map((word) =>
    scoreWord(column, findVariants(column, word, query.tolerance), index.length),
  );
  const needed = query.needsAllWords || query.isPhrase ? words.length : 1;
  if (byWord.length === 1 && byWord[0] && !query.isPhrase) {
    return byWord[0];
  }
  const scores: Scores = new Map();
  const counts = new Map<number, number>();
  for (const found of byWord) {
    for (const [document, score] of found) {
      scores.set(document, (scores.get(document) ?? 0) + score);
      counts.set(document, (counts.get(document) ?? 0) + 1);
    }
  }
  const phrase = query.isPhrase
    ? column.analyzeQuery(query.text).map(({ term }) => column.words.get(term))
    : null;
  for (const [document, count] of counts) {
    if (count < needed || (phrase && !hasPhrase(phrase, document))) {
      scores.delete(document);
    }
  }
  return scores;
}

export function searchText(index: DocumentIndex, value: unknown): TextQuery {
  const query = readTextQuery(value);
  const scores: Scores = new Map();
  for (const field of query.fields) {
    for (const [document, score] of searchField(index, field, query)) {
      scores.set(document, Math.max(scores.get(document) ?? 0, score));
    }
  }
  return { matches: Bitset.of(index.length, scores.keys()), scores };
}

import type * as estypes from "@elastic/elasticsearch/lib/api/types";
import { FilterOperator } from "../constants";
import type { QueryFilter } from "../filters/kinds";
import type { FuzzySettings } from "../types";
import type { Clause } from "./clauses";

/** Words shorter than this must be met exactly. */
const SHORTEST_FUZZY_WORD = 4;
const SHORTEST_WORD_WITH_TWO_ERRORS = 7;
const NO_SUCH_WORD = 1000;

/** The cluster refuses a search of more than 1,024 clauses: each spelling of each word in each field is one. */
const MOST_CLAUSES_OF_A_TEXT = 400;
const MOST_SPELLINGS = 50;
const MOST_WORDS = 30;
const MOST_LETTERS = 200;

/** Numbers keep their points and words their apostrophes; all other marks part words. */
const WORD = /[\p{L}\p{Nd}](?:[\p{L}\p{M}\p{Nd}_]|(?<=\p{Nd})[.,،٬](?=\p{Nd})|['’](?=\p{L}))*/gu;
const EMOJI_MARKS = /\uFE0F|\u20E3/g;

/** The cluster would take an emoji for a word, and "iphone.pro" for one. */
export const readWords = (text: QueryFilter["value"]): string[] =>
  ((text ?? "").slice(0, MOST_LETTERS).replace(EMOJI_MARKS, "").match(WORD) ?? []).slice(0, MOST_WORDS);

type MultiMatch = estypes.QueryDslMultiMatchQuery;

function limitSpellings({ value, fields }: QueryFilter): Partial<MultiMatch> {
  const most = Math.floor(MOST_CLAUSES_OF_A_TEXT / (readWords(value).length * fields.length));
  return most < MOST_SPELLINGS ? { max_expansions: Math.max(1, most) } : {};
}

function computeFuzziness(fuzziness = 2): string {
  const second = fuzziness >= 2 ? SHORTEST_WORD_WITH_TWO_ERRORS : NO_SUCH_WORD;
  return `AUTO:${SHORTEST_FUZZY_WORD},${second}`;
}

function tolerance({ active, fuzziness, transpositions = true }: FuzzySettings): Partial<MultiMatch> {
  if (!active || fuzziness === 0) {
    return {};
  }
  return {
    fuzziness: computeFuzziness(fuzziness),
    // The first letter is seldom wrong, and without it "bike" would find everything "like new".
    prefix_length: 1,
    fuzzy_transpositions: transpositions,
  };
}

const match = ({ fields, operator }: QueryFilter, words: readonly string[]): MultiMatch => ({
  query: words.join(" "),
  fields: [...fields],
  operator: operator === FilterOperator.OR ? "or" : "and",
});

const hasDigit = (word: string) => /\p{Nd}/u.test(word);

/** Words may differ by a letter, but 2009 is no misspelt 2019. */
export function textClause(filter: QueryFilter): Clause | null {
  if (!filter.value?.trim()) {
    return null;
  }
  const words = readWords(filter.value);
  const tolerated = tolerance(filter.fuzzy || {});
  const exact = tolerated.fuzziness ? words.filter(hasDigit) : [];
  const spelt = words.filter((word) => !exact.includes(word));
  const near: Clause = {
    multi_match: { ...match(filter, spelt), ...tolerated, ...limitSpellings(filter) },
  };
  if (exact.length === 0) {
    return near;
  }
  const clauses = [...(spelt.length > 0 ? [near] : []), { multi_match: match(filter, exact) }];
  return { bool: filter.operator === FilterOperator.OR ? { should: clauses } : { must: clauses } };
}

const prefer = (filter: Clause, boost: number): Clause => ({ constant_score: { filter, boost } });

/** Where ads say what they are. */
const TITLES = ["title.text", "title_l1.text"];
const BOOST_OF_EXACTNESS = MOST_WORDS + 1;

/** Ads with the very words before those with similar ones; among them, those with the most of the words in their title. */
export function exactnessPriority(filter: QueryFilter): Clause[] {
  const words = readWords(filter.value);
  return words.length > 0
    ? [
        prefer({ multi_match: match(filter, words) }, BOOST_OF_EXACTNESS),
        ...words.map((word) => prefer({ multi_match: { query: word, fields: TITLES } }, 1)),
      ]
    : [];
}

/** Whole phrases before single words, these before words with typing errors. */
export function phrasePriority(filter: QueryFilter): Clause[] {
  const { query, fields } = match(filter, readWords(filter.value));
  return query
    ? [
        prefer({ multi_match: { query, fields, type: "phrase" } }, 2 * BOOST_OF_EXACTNESS),
        ...exactnessPriority(filter),
      ]
    : [];
}

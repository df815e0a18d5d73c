import type * as estypes from "@elastic/elasticsearch/lib/api/types";
import { ErrorTracker, readEach, toPlainLetters } from "src/core";
import { MAX_RESULT_WINDOW } from "../constants";
import { SearchResponseError } from "../errors";
import type { HighlightResult, SearchHit, SearchRequest, SearchResponse, SuggestRequest } from "../types";
import { WORDS } from "./body";
import { readFacets } from "./facets";

type Source = Record<string, unknown>;
type Item = estypes.SearchResponseBody<Source>;
type Failure = estypes.ErrorResponseBase;

/** Phones draw an Arabic word in two pieces where its letters change from bold to regular. */
const markWholeWords = (marked: string): string =>
  marked.replace(/<\/em>([\u0620-\u065f\u066e-\u06d3]+)/g, "$1</em>");

function readHighlight(highlight: Record<string, string[]>): HighlightResult {
  return Object.fromEntries(
    Object.entries(highlight).map(([field, fragments]) => [
      field.endsWith(`.${WORDS}`) ? field.slice(0, -WORDS.length - 1) : field,
      fragments.map((value) => ({ value: markWholeWords(value) })),
    ]),
  );
}

function readHit({ _source, highlight }: estypes.SearchHit<Source>): SearchHit {
  return { ..._source, ...(highlight ? { _highlightResult: readHighlight(highlight) } : {}) };
}

/** Several searches share an answer: one that can't be read finds nothing, and leaves the others what they found. */
function readHits(hits: unknown): SearchHit[] {
  if (!Array.isArray(hits)) {
    ErrorTracker.captureException(new SearchResponseError("The hits of a search are no list"));
    return [];
  }
  return readEach(hits, readHit);
}

/** Marks the typed text where a word of the phrase begins with it. */
function markTyped(phrase: string, typed: string): string {
  const wanted = toPlainLetters(typed.trim());
  const start = ` ${toPlainLetters(phrase)}`.indexOf(` ${wanted}`);
  if (wanted === "" || start < 0) {
    return phrase;
  }
  const end = start + wanted.length;
  return markWholeWords(`${phrase.slice(0, start)}<em>${phrase.slice(start, end)}</em>${phrase.slice(end)}`);
}

function readSuggestions(suggest: SuggestRequest, answer: Item["suggest"]): SearchHit[] {
  const { attribute, query, length, skipDuplicates } = suggest;
  const [entry] = answer?.[attribute] ?? [];
  const options = [entry?.options ?? []].flat() as estypes.SearchCompletionSuggestOption<Source>[];
  const phrases = options.map(({ text, _source }) => {
    const completed = _source?.[attribute] as { input?: string } | undefined;
    return completed?.input ?? text;
  });
  return options
    .map(({ _source }, position) => ({
      ..._source,
      _highlightResult: { [attribute]: [{ value: markTyped(phrases[position] ?? "", query) }] },
    }))
    .filter((_, position) => !skipDuplicates || phrases.indexOf(phrases[position] ?? "") === position)
    .slice(0, length);
}

function describeFailure(error: estypes.ErrorResponseBase["error"]): string {
  return typeof error === "string" ? error : (error.root_cause?.[0]?.reason ?? error.reason ?? error.type);
}

export function readResponse(request: SearchRequest, item: unknown): SearchResponse {
  const { error, status, hits: found, aggregations, suggest } = (item ?? {}) as Partial<Item & Failure>;
  if (error) {
    throw new SearchResponseError(`The search failed: ${describeFailure(error)}`, status);
  }
  const { total, hits } = found ?? {};
  const nbHits = typeof total === "number" ? total : (total?.value ?? 0);
  const reachable = Math.min(nbHits, MAX_RESULT_WINDOW);
  return {
    hits: readHits(hits),
    nbHits,
    nbPages: request.hitsPerPage > 0 ? Math.ceil(reachable / request.hitsPerPage) : 0,
    exhaustiveNbHits: typeof total !== "object" || total?.relation === "eq",
    ...(request.facets?.length ? { facets: readFacets(request.facets, aggregations) } : {}),
    ...(request.suggest ? { suggestions: readSuggestions(request.suggest, suggest) } : {}),
  };
}

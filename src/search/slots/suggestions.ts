/*
 * Fetches suggestions while someone types, by two hooks: one sends a single request for
 * completions and exact matches, the other merges several searches by words. Both hand their fetch
 * function to `useAnswer`, which decides when to ask and which answer may still be shown. Both
 * throw when no back-end is configured.
 */
import { useEffect, useMemo, useRef, useState } from "react";
import { EMPTY_ARRAY, ErrorTracker, useSelector } from "src/core";
import {
  createKnownSearchBackend,
  ExactFilter,
  FilterCollection,
  KnownSearchBackendName,
  QueryFilter,
  type SearchBackend,
  SearchConfigError,
  type SearchHit,
  SearchJob,
  type SearchRequest,
  SearchService,
  selectActiveSearchBackend,
  selectSearchBackendOptions,
  WORDS,
} from "src/search/engine";
import type { ElasticSuggestionsOptions, SuggestedCompletionsOptions } from "./suggestionTypes";

const DEFAULT_MINIMUM_LENGTH = 3;
/** Milliseconds that an older answer stands in for the newer one, so that a quick one replaces it without a flicker. */
const PATIENCE = 300;

interface Asked<Answer> {
  answer: Answer;
  /** How the last finished request ended; absent while the text is too short to ask for suggestions. */
  outcome?: "answered" | "failed";
}

/**
 * Asks anew whenever the text changes, or by `askAgain`; an answer to an older text never replaces a newer one, nor does it
 * stay for long.
 */
function useAnswer<Answer>(
  text: string,
  minimumLength: number | null | undefined,
  ask: () => Promise<Answer>,
  nothing: Answer,
): Asked<Answer> & { askAgain: () => void } {
  const [asked, setAsked] = useState<Asked<Answer>>({ answer: nothing });
  const [attempt, setAttempt] = useState(0);
  const latest = useRef({ minimumLength, ask, nothing });
  // Renewed at each render, so the effect reads current options without depending on them. Changed
  // options alone therefore start no request; they count from the next text or attempt.
  latest.current = { minimumLength, ask, nothing };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a further attempt asks the same again.
  useEffect(() => {
    const current = latest.current;
    const length = text.trim().length;
    // Length is measured without outer spaces, so " ab " counts as 2 and is too short by default.
    // Empty text is never asked for, even with a minimum of 0.
    if (length === 0 || length < (current.minimumLength ?? DEFAULT_MINIMUM_LENGTH)) {
      setAsked({ answer: current.nothing });
      return;
    }
    let isNewest = true;
    // Clears only what is shown: an answer that takes longer than this is still accepted when it
    // arrives.
    const forget = setTimeout(() => setAsked({ answer: current.nothing }), PATIENCE);
    const settle = (settled: Asked<Answer>) => {
      if (isNewest) {
        clearTimeout(forget);
        setAsked(settled);
      }
    };
    current.ask().then(
      (answer) => settle({ answer, outcome: "answered" }),
      (error: unknown) => {
        // Failures of outdated requests are reported as well; only their effect on the state is
        // held back by `settle`.
        ErrorTracker.captureException(error, { errorSource: "searchSuggestions" });
        settle({ answer: current.nothing, outcome: "failed" });
      },
    );
    // Runs before the next request and on unmount. The old request itself goes on, but its answer
    // is ignored from here.
    return () => {
      isNewest = false;
      clearTimeout(forget);
    };
  }, [text, attempt]);

  // The raised count reruns the effect for an unchanged text, for instance after a failure.
  return { ...asked, askAgain: () => setAttempt((count) => count + 1) };
}

export function buildExactMatchRequest(
  text: string,
  { indexName, exactMatchOptions }: ElasticSuggestionsOptions,
): SearchRequest {
  const filters = new FilterCollection();
  const counts = { facets: [], maxValuesPerFacet: 0, exhaustiveNbHits: 0 };
  if (!exactMatchOptions) {
    // No documents are wanted without exact match options, so the request serves the completions
    // alone.
    return { indexName, filters, hitsPerPage: 0, ...counts };
  }
  const { attribute, length, filters: added = [], sort } = exactMatchOptions;
  // Only the typed text is lowered here, so the attribute has to hold lower-case values to match.
  filters.refine(new ExactFilter({ attribute, value: text.toLowerCase() })).refineMultiple(added);
  return { indexName, filters, hitsPerPage: length, ...counts, sort };
}

export interface Suggestions<Hit> {
  /** Documents that are exactly what was typed. */
  hits: readonly Hit[];
  suggestions: readonly Hit[];
}

/**
 * One shared object of type `never`, which fits every hit type.
 */
const NO_SUGGESTIONS: Suggestions<never> = Object.freeze({ hits: EMPTY_ARRAY, suggestions: EMPTY_ARRAY });

async function fetchSuggestions<Hit>(
  backend: SearchBackend,
  text: string,
  options: ElasticSuggestionsOptions,
): Promise<Suggestions<Hit>> {
  const {
    suggestOptions,
    fuzzy,
    contexts,
    skipDuplicates,
    attributesToRetrieve = "*",
    timeoutSeconds,
  } = options;
  // Exact matches and completions travel in one request, so they arrive or fail together.
  const request: SearchRequest = {
    ...buildExactMatchRequest(text, options),
    suggest: { ...suggestOptions, query: text, fuzzy, contexts, skipDuplicates },
    attributesToRetrieve,
  };
  const [response] = await backend.search<Hit>([request], { timeoutSeconds });
  return { hits: response?.hits ?? EMPTY_ARRAY, suggestions: response?.suggestions ?? EMPTY_ARRAY };
}

/** Completions of the typed text, documents that match it exactly, and how the search for them has ended. */
export function useElasticSuggestions<Hit = SearchHit>(text: string, options: ElasticSuggestionsOptions) {
  const stored = useSelector(selectSearchBackendOptions)[KnownSearchBackendName.ELASTIC];
  const { url, credentials } = options.backendOptions ?? stored ?? {};
  // Callers may pass a new options object at each render; the back-end is rebuilt only when the
  // address or the credentials change.
  const backend = useMemo(
    () =>
      url === undefined || credentials === undefined
        ? null
        : createKnownSearchBackend(KnownSearchBackendName.ELASTIC, { url, credentials }),
    [url, credentials],
  );
  if (!backend) {
    throw new SearchConfigError("No Elastic search back-end configured");
  }
  return useAnswer<Suggestions<Hit>>(
    text,
    options.minimumQueryLength,
    () => fetchSuggestions(backend, text, options),
    NO_SUGGESTIONS,
  );
}

export async function fetchCompletions<Hit>(
  backend: SearchBackend,
  text: string,
  { indexName, fuzzy, fields, nameAttribute, filters = [], searchOptions = {} }: SuggestedCompletionsOptions,
): Promise<readonly Hit[]> {
  const anywhere = new QueryFilter({ value: text, fuzzy, fields });
  // The order of these filter sets is the ranking: the exact name first, then its words within the
  // name, then, from the list below, a match anywhere.
  const inOwnName = nameAttribute
    ? [
        [anywhere, new ExactFilter({ attribute: nameAttribute, value: text.trim() })],
        [new QueryFilter({ value: text, fields: [`${nameAttribute}.${WORDS}`] })],
      ]
    : [];
  const results = await new SearchService({ backend }).fetchJobs<Hit & { id: unknown }>(
    [...inOwnName, [anywhere]].map(
      (own) =>
        new SearchJob(indexName, new FilterCollection().refineMultiple([...own, ...filters]), searchOptions),
    ),
  );
  // Overlapping searches return the same document repeatedly, and the first, best-ranked one
  // stays: ids 1, then 1 and 2, then 2 and 3 become 1, 2, 3. The cut to page size comes last, so
  // that duplicates take no room. Without a name attribute there is just one search and nothing to
  // sift.
  return results
    .flatMap(({ hits }) => hits)
    .filter((hit, position, all) => !nameAttribute || all.findIndex(({ id }) => id === hit.id) === position)
    .slice(0, searchOptions.hitsPerPage ?? undefined);
}

/** Documents whose words are like the typed text, and how the search for them has ended. */
export function useCompletionSearch<Hit = SearchHit>(text: string, options: SuggestedCompletionsOptions) {
  const backend = useSelector(selectActiveSearchBackend);
  if (!backend) {
    throw new SearchConfigError("No search back-end configured");
  }
  return useAnswer<readonly Hit[]>(
    text,
    options.minimumQueryLength,
    () => fetchCompletions(backend, text, options),
    EMPTY_ARRAY,
  );
}

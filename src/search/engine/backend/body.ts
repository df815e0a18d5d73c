import type * as estypes from "@elastic/elasticsearch/lib/api/types";
import { transformArabicNumbersToEnglish } from "src/core";
import { FilterKeys, MAX_RESULT_WINDOW, SearchRequestOrder, SearchRequestSortType } from "../constants";
import type { FilterCollection } from "../filters/collection";
import { QueryFilter } from "../filters/kinds";
import { getPage } from "../planners/requests";
import { isChosenByHand } from "../sortOptions";
import type { AttributeList, SearchRequest, SortAttribute, SuggestRequest } from "../types";
import { type Clause, toConditions } from "./clauses";
import { divideConditions } from "./facets";
import { exactnessPriority, phrasePriority, readWords, textClause, typedClause } from "./text";

type Body = estypes.SearchSearchRequestBody;

const SCORE = "_score";
/** The cluster itself would take "used phone" for a duplicate of "new phone", as both complete "pho". */
const ROOM_FOR_DUPLICATES = 4;
/** Unique in every index: settles the order of equal hits. */
const TIE_BREAKER = "id";

/** An attribute's own path holds exact values; its words stand under this name. */
export const WORDS = "text";
/** What completions are found by. */
export const COMPLETION = "completion";

function window(request: SearchRequest): Pick<Body, "from" | "size"> {
  const { filters, hitsPerPage } = request;
  const offset = filters.getFilterValue<number>(FilterKeys.OFFSET, (getPage(filters) - 1) * hitsPerPage);
  const size = Math.min(hitsPerPage, MAX_RESULT_WINDOW - offset);
  return size > 0 ? { from: offset, size } : { from: 0, size: 0 };
}

function orderBy(attributes: readonly SortAttribute[]): estypes.SortCombinations[] {
  const complete = attributes.some(({ name }) => name === TIE_BREAKER)
    ? attributes
    : [...attributes, { name: TIE_BREAKER, order: SearchRequestOrder.DESC }];
  return complete.map(({ name, order }) =>
    name === SCORE ? { _score: { order } } : { [name]: { order, missing: "_last", unmapped_type: "long" } },
  );
}

const BEST_FIRST: SortAttribute = { name: SCORE, order: SearchRequestOrder.DESC };

function toSort({ sort, filters }: SearchRequest): estypes.SortCombinations[] {
  switch (sort?.type) {
    case SearchRequestSortType.ATTRIBUTES:
      return getTextFilter(filters) && !isChosenByHand(sort)
        ? orderBy([BEST_FIRST, ...sort.attributes])
        : orderBy(sort.attributes);
    case SearchRequestSortType.CONSTANT_SCORE:
      return orderBy(sort.attributes);
    case SearchRequestSortType.GEO_DISTANCE: {
      const { name, order, unit, value } = sort.attribute;
      const [lat, lon] = value;
      return [{ _geo_distance: { [name]: { lat, lon }, order, unit } }, ...orderBy([])];
    }
    default:
      return orderBy([BEST_FIRST]);
  }
}

function getTextFilter(filters: FilterCollection): QueryFilter | null {
  const filter = filters.getFilter(FilterKeys.QUERY);
  return filter instanceof QueryFilter ? filter : null;
}

/** Clauses that only raise the score, where the order of the hits depends on it. */
function scoring({ sort, filters }: SearchRequest): Clause[] {
  const text = getTextFilter(filters);
  if (text === null) {
    return [];
  }
  if (sort?.type === SearchRequestSortType.CONSTANT_SCORE) {
    return phrasePriority(text);
  }
  if (sort) {
    return isChosenByHand(sort) ? [] : exactnessPriority(text);
  }
  const clause = textClause(text);
  return clause ? [clause] : [];
}

function toQuery(request: SearchRequest, shared: Clause[]): Clause {
  const { sort, randomSeed } = request;
  const should = scoring(request);
  const query: Clause = {
    bool: { filter: shared, ...(should.length > 0 ? { should, minimum_should_match: 0 } : {}) },
  };
  if (sort?.type !== SearchRequestSortType.RANDOM) {
    return query;
  }
  return {
    function_score: {
      query,
      functions: [{ random_score: { seed: `${randomSeed ?? 0}-${sort.key}`, field: TIE_BREAKER } }],
      // Chance, which is less than 1, decides among ads that meet the text equally well.
      boost_mode: "sum",
    },
  };
}

function toSource(attributes: AttributeList = "*"): boolean | string[] {
  return attributes === "*" ? true : attributes.length > 0 && [...attributes];
}

function toHighlight({ attributesToHighlight = [], filters }: SearchRequest): Pick<Body, "highlight"> {
  const text = getTextFilter(filters);
  const clause = text && typedClause(text);
  if (attributesToHighlight.length === 0 || !clause) {
    return {};
  }
  return {
    highlight: {
      fields: Object.fromEntries(attributesToHighlight.map((attribute) => [`${attribute}.${WORDS}`, {}])),
      highlight_query: clause,
      require_field_match: false,
      number_of_fragments: 0,
    },
  };
}

function toSuggest(suggest: SuggestRequest): estypes.SearchSuggester {
  const { attribute, query, length, fuzzy, contexts, skipDuplicates } = suggest;
  return {
    [attribute]: {
      prefix: readWords(transformArabicNumbersToEnglish(query)).join(" "),
      completion: {
        field: `${attribute}.${COMPLETION}`,
        size: skipDuplicates ? length * ROOM_FOR_DUPLICATES : length,
        ...(fuzzy && fuzzy.active !== false
          ? { fuzzy: { fuzziness: fuzzy.fuzziness ?? 1, transpositions: fuzzy.transpositions ?? true } }
          : {}),
        ...(contexts
          ? {
              contexts: Object.fromEntries(
                Object.entries(contexts).map(([name, values]) => [name, [...values]]),
              ),
            }
          : {}),
      },
    },
  };
}

function toTotalHits(exhaustive: SearchRequest["exhaustiveNbHits"]): Pick<Body, "track_total_hits"> {
  return exhaustive ? { track_total_hits: exhaustive } : {};
}

export function toSearchBody(request: SearchRequest): Body {
  const { shared, ofHits, aggregations } = divideConditions(request, toConditions(request.filters));
  const collapsed = request.collapseOptions?.attribute;
  return {
    ...window(request),
    query: toQuery(request, shared),
    ...(ofHits.length > 0 ? { post_filter: { bool: { filter: ofHits } } } : {}),
    ...(Object.keys(aggregations).length > 0 ? { aggs: aggregations } : {}),
    sort: toSort(request),
    _source: toSource(request.attributesToRetrieve),
    ...toTotalHits(request.exhaustiveNbHits),
    ...toHighlight(request),
    ...(collapsed ? { collapse: { field: collapsed } } : {}),
    ...(request.suggest ? { suggest: toSuggest(request.suggest) } : {}),
  };
}

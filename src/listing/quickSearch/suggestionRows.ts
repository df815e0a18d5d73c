import { _ } from "src/core";
import type { Category } from "src/domain";
import type { HitDetails } from "src/search/engine";
import type { Suggestions } from "src/search/slots";

/** A document of the index of frequent search queries. */
export interface FrequentQuery extends HitDetails {
  id: number;
  query: { input: string };
  /** From the top level down. */
  category?: readonly Pick<Category, "id" | "name">[];
}

export interface FreeTextSuggestion {
  id: number;
  /** The part to emphasise stands between "<em>" and "</em>". */
  highlightedQuery: string;
  searchParams: { freeTextQuery: string; category?: Category };
}

/** Exact matches with their categories first, then completions. */
export function toSuggestionRows(
  { hits, suggestions }: Suggestions<FrequentQuery>,
  categories: Readonly<Record<number, Category | undefined>>,
): FreeTextSuggestion[] {
  const exactMatches = hits.flatMap(({ id, query, category: path = [] }) => {
    const leaf = path.at(-1);
    const category = leaf && categories[leaf.id];
    if (!category) {
      return [];
    }
    const isAmbiguous = hits.filter((hit) => hit.category?.at(-1)?.name === leaf.name).length > 1;
    const categoryLabel = isAmbiguous ? path.map(({ name }) => name).join(" - ") : category.name;
    const highlightedQuery = _("<em>{0}</em> in {categoryLabel}", { 0: query.input, categoryLabel });
    return [{ id, highlightedQuery, searchParams: { freeTextQuery: query.input, category } }];
  });
  const completions = suggestions.map(({ id, query, _highlightResult }) => ({
    id,
    highlightedQuery: _highlightResult?.query?.[0]?.value ?? query.input,
    searchParams: { freeTextQuery: query.input },
  }));
  return [...exactMatches, ...completions];
}

/*
 * Sums the counts of several facets into combined ones: mergeFacets gathers the lists that a name
 * stands for, and addUp joins them, highest count first.
 */
import type { FacetCount, FacetsMergeSchema, SearchFacets } from "./types";

function addUp(lists: readonly (readonly FacetCount[])[]): FacetCount[] {
  const counts = new Map<string | number, FacetCount>();
  for (const entry of lists.flat()) {
    const id = entry.key ?? entry.value;
    // A later entry replaces an earlier one with the same id but carries its count on: 3 and then
    // 2 give 5.
    counts.set(id, { ...entry, count: entry.count + (counts.get(id)?.count ?? 0) });
  }
  return [...counts.values()].sort((one, other) => other.count - one.count);
}

/** Adds, for each name of the schema, the counts of the facets that it lists. */
export function mergeFacets(facets: SearchFacets, schema: FacetsMergeSchema): SearchFacets {
  const merged = Object.entries(schema).map(([name, attributes]) => [
    name,
    addUp(attributes.map((attribute) => facets[attribute] ?? [])),
  ]);
  return merged.length > 0 ? { ...facets, ...Object.fromEntries(merged) } : facets;
}

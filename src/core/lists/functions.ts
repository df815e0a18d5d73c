import { EMPTY_ARRAY } from "./empty";

/** A list stays itself, nothing becomes the shared empty list, anything else a list of one. */
export function ensureArray<T>(value: T | readonly T[] | undefined): readonly T[] {
  if (value === undefined) {
    return EMPTY_ARRAY;
  }
  return Array.isArray(value) ? (value as readonly T[]) : [value as T];
}

/** Keeps the first location of each identifier. */
export function deduplicateLocationsByID<T extends { id: unknown }>(locations: readonly T[]): T[] {
  const seen = new Set<unknown>();
  return locations.filter(({ id }) => !seen.has(id) && seen.add(id));
}

interface Activatable {
  active?: boolean;
}

export const isActiveFilter = (filter?: Activatable | null): boolean => Boolean(filter?.active);

export const isActiveFilterByKey = <Key extends string>(
  filters: { getFilter(key: Key): Activatable | null | undefined },
  key: Key,
): boolean => isActiveFilter(filters.getFilter(key));

export interface Insertion<T> {
  /** A position in the list before any insertion. */
  index: number;
  item: T;
}

/** Puts each item in front of the element that stood at its index. Changes and returns the given list. */
export function insertElementsIntoArray<T>(list: T[], insertions: readonly Insertion<T>[]): T[] {
  if (list.length === 0) {
    return list;
  }
  const lastIndex = list.length + 1;
  [...insertions]
    .sort((first, second) => first.index - second.index)
    .filter(({ index }) => index <= lastIndex)
    .forEach(({ index, item }, inserted) => {
      list.splice(index + inserted, 0, item);
    });
  return list;
}

/** Every combination of one element from each list, the first list varying fastest. */
export function* cartesianProduct<T>(...lists: readonly (readonly T[])[]): Generator<T[], void> {
  const last = lists.at(-1);
  if (last === undefined) {
    yield [];
    return;
  }
  for (const item of last) {
    for (const rest of cartesianProduct(...lists.slice(0, -1))) {
      yield [...rest, item];
    }
  }
}

export interface Range {
  min?: number | null;
  max?: number | null;
}

export type Bucket = [lower: number, upper: number];

/** The neighbouring bounds between which some of the range lies, bounds included. */
export function computeBucketsBasedOnRange(bounds: readonly number[], { min, max }: Range): Bucket[] {
  return bounds
    .slice(1)
    .map((upper, index): Bucket => [bounds[index] ?? upper, upper])
    .filter(
      ([lower, upper]) =>
        (max ?? Number.POSITIVE_INFINITY) >= lower && (min ?? Number.NEGATIVE_INFINITY) <= upper,
    );
}

export function prefixObjectKeys<T>(
  record: Readonly<Record<string, T>>,
  prefix: string,
  except: readonly string[] = [],
): Record<string, T> {
  return Object.fromEntries(
    Object.entries(record).map(([key, value]) => [except.includes(key) ? key : prefix + key, value]),
  );
}

/** Every element is followed by the separator, the last one too. */
export const joinList = (list?: readonly (string | number)[] | null, separator = ";"): string =>
  (list ?? []).map((item) => item + separator).join("");

/** The record's values in order; those that are lists contribute their items. */
export const flattenObjectValues = <T>(record?: Readonly<Record<string, T | readonly T[]>> | null): T[] =>
  Object.values(record ?? {}).flat() as T[];

/**
 * Items by key, each group in the order of the list. Keys that are whole numbers come first, ascending, the others as
 * they occur; items without a key stand under "null".
 */
export function groupBy<T>(
  list: readonly T[],
  keyOf: (item: T) => string | number | null | undefined,
): Record<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const item of list) {
    const key = String(keyOf(item) ?? null);
    const group = groups.get(key) ?? [];
    group.push(item);
    groups.set(key, group);
  }
  return Object.fromEntries(groups);
}

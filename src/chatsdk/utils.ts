import type { ByXID } from "./types";

export const filterOutUndefined = <Value>(value: Value | undefined): value is Value => value !== undefined;

/** Drops falsy values: those of the given keys, or all when no key is given. */
export function filterOutUndefinedProperties<Fields extends object>(
  record: Fields,
  keys: readonly string[] = [],
): Partial<Fields> {
  const kept = Object.entries(record).filter(
    ([key, value]) => value || (keys.length > 0 && !keys.includes(key)),
  );
  return Object.fromEntries(kept) as Partial<Fields>;
}

export function joinURLPaths(...parts: string[]): string {
  return parts
    .map((part) => part.trim())
    .map((part, index) => (index > 0 ? part.replace(/^\/+/, "") : part))
    .map((part, index) => (index < parts.length - 1 ? part.replace(/\/+$/, "") : part))
    .join("/");
}

/** The same map when it holds none of the keys. */
export function without<Value>(map: ByXID<Value>, keys: readonly string[]): ByXID<Value> {
  if (!keys.some((key) => key in map)) {
    return map;
  }
  return Object.fromEntries(Object.entries(map).filter(([key]) => !keys.includes(key)));
}

export const mapValues = <Value>(map: ByXID<Value>, change: (value: Value) => Value): ByXID<Value> =>
  Object.fromEntries(Object.entries(map).map(([key, value]) => [key, change(value)]));

/** The same record when the changes change nothing. */
export function patch<State extends object>(state: State, changes: Partial<State>): State {
  const keys = Object.keys(changes) as (keyof State)[];
  return keys.every((key) => state[key] === changes[key]) ? state : { ...state, ...changes };
}

/** The same list when all items pass. */
export function keep<Item>(items: readonly Item[], test: (item: Item) => boolean): readonly Item[] {
  const kept = items.filter(test);
  return kept.length === items.length ? items : kept;
}

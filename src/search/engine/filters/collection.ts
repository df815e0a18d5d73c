import isEqual from "fast-deep-equal";
import { deserializeFilter } from "./deserialize";
import type { SearchFilter } from "./filter";
import type { SerializedFilterCollection } from "./types";

/** What a search looks for: one filter for each key, in the order in which the keys came. */
export class FilterCollection {
  readonly #filters = new Map<string, SearchFilter>();

  constructor(serialized?: SerializedFilterCollection | null) {
    for (const filter of Object.values(serialized ?? {})) {
      this.refine(deserializeFilter(filter));
    }
  }

  refine(filter: SearchFilter): this {
    this.#filters.set(filter.key, filter);
    return this;
  }

  refineMultiple(filters: readonly SearchFilter[]): this {
    for (const filter of filters) {
      this.refine(filter);
    }
    return this;
  }

  /** Puts the filter in the place of the one with the same key. */
  replace(filter: SearchFilter): this {
    return this.refine(filter);
  }

  remove(key: string): this {
    this.#filters.delete(key);
    return this;
  }

  getFilter(key: string): SearchFilter | undefined {
    return this.#filters.get(key);
  }

  /** The caller knows what kind of value stands under the key. */
  getFilterValue<Value = unknown>(key: string): Value | undefined;
  getFilterValue<Value = unknown>(key: string, fallback: Value): Value;
  getFilterValue<Value>(key: string, fallback?: Value): Value | undefined {
    return (this.#filters.get(key)?.value as Value | null | undefined) ?? fallback;
  }

  /** The filter's value, or its first entry when the value is a list. */
  getFirstFilterValue<Value = unknown>(key: string, fallback: Value): Value {
    const value = this.getFilterValue<Value | readonly Value[]>(key);
    return ((Array.isArray(value) ? value[0] : value) as Value | undefined) ?? fallback;
  }

  /** An independent collection without the filters of these keys. */
  copy(withoutKeys: readonly string[] = []): FilterCollection {
    return this.#select((key) => !withoutKeys.includes(key));
  }

  /** An independent collection with only the filters of these keys. */
  subset(keys: readonly string[]): FilterCollection {
    return this.#select((key) => keys.includes(key));
  }

  equals(other: FilterCollection): boolean {
    return isEqual(this.serialize(), other.serialize());
  }

  serialize(): SerializedFilterCollection {
    return Object.fromEntries(this.map((filter) => [filter.key, filter.serialize()]));
  }

  map<Result>(transform: (filter: SearchFilter) => Result): Result[] {
    return Array.from(this.#filters.values(), transform);
  }

  forEach(visit: (filter: SearchFilter) => void): void {
    this.#filters.forEach((filter) => {
      visit(filter);
    });
  }

  #select(isWanted: (key: string) => boolean): FilterCollection {
    return new FilterCollection().refineMultiple(
      this.map((filter) => filter).filter(({ key }) => isWanted(key)),
    );
  }
}

/** Rows by key, in the order in which they came. */
export class Table<Row extends object> {
  readonly #rows = new Map<string, Row>();
  readonly #keyOf: (row: Row) => string;
  readonly #changed: (row: Row) => void;

  constructor(keyOf: (row: Row) => string, changed: (row: Row) => void = () => {}) {
    this.#keyOf = keyOf;
    this.#changed = changed;
  }

  get size(): number {
    return this.#rows.size;
  }

  get(key: string | number): Row | undefined {
    return this.#rows.get(String(key));
  }

  all(): Row[] {
    return [...this.#rows.values()];
  }

  filter(test: (row: Row) => boolean): Row[] {
    return this.all().filter(test);
  }

  find(test: (row: Row) => boolean): Row | undefined {
    for (const row of this.#rows.values()) {
      if (test(row)) {
        return row;
      }
    }
    return undefined;
  }

  /** Adds the row, or puts it in the place of the one with the same key. */
  put<Given extends Row>(row: Given): Given {
    this.#rows.set(this.#keyOf(row), row);
    this.#changed(row);
    return row;
  }

  /** Changes fields of a row in place; undefined when there is no such row. */
  update(key: string | number, changes: Partial<Row>): Row | undefined {
    const row = this.get(key);
    if (row === undefined) {
      return undefined;
    }
    Object.assign(row, changes);
    this.#changed(row);
    return row;
  }

  remove(key: string | number): boolean {
    const row = this.get(key);
    if (row === undefined) {
      return false;
    }
    this.#rows.delete(String(key));
    this.#changed(row);
    return true;
  }
}

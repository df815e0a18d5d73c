/** Rows by key, in the order in which they came. */
export class Table<Row extends object> {
  readonly #rows = new Map<string, Row>();
  readonly #keyOf: (row: Row) => string;
  readonly #watchers: ((key: string) => void)[] = [];

  constructor(keyOf: (row: Row) => string) {
    this.#keyOf = keyOf;
  }

  /** Tells the key of each row that comes, changes or goes from now on. */
  watch(watcher: (key: string) => void): void {
    this.#watchers.push(watcher);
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
    const key = this.#keyOf(row);
    this.#rows.set(key, row);
    this.#tell(key);
    return row;
  }

  /** Changes fields of a row in place; undefined when there is no such row. */
  update(key: string | number, changes: Partial<Row>): Row | undefined {
    const row = this.get(key);
    if (row !== undefined) {
      Object.assign(row, changes);
      this.#tell(String(key));
    }
    return row;
  }

  remove(key: string | number): boolean {
    const existed = this.#rows.delete(String(key));
    if (existed) {
      this.#tell(String(key));
    }
    return existed;
  }

  #tell(key: string): void {
    for (const watcher of this.#watchers) {
      watcher(key);
    }
  }
}

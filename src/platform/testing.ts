import "fake-indexeddb/auto";

class MemoryStorage implements Storage {
  readonly #entries = new Map<string, string>();

  get length(): number {
    return this.#entries.size;
  }
  key(index: number): string | null {
    return [...this.#entries.keys()][index] ?? null;
  }
  getItem(key: string): string | null {
    return this.#entries.get(key) ?? null;
  }
  setItem(key: string, value: string): void {
    this.#entries.set(key, String(value));
  }
  removeItem(key: string): void {
    this.#entries.delete(key);
  }
  clear(): void {
    this.#entries.clear();
  }
}

/** In-memory stand-ins for what the services of a browser need, so that logic tests run them for real in Node.js. */
Object.defineProperties(globalThis, {
  localStorage: { value: new MemoryStorage(), configurable: true, writable: true },
  sessionStorage: { value: new MemoryStorage(), configurable: true, writable: true },
});

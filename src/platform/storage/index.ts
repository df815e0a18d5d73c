import type { KeyValueStore } from "./types.ts";

export type * from "./types.ts";

/** Nothing here waits before it acts, which is what keeps the calls in their order. */
export const storage: KeyValueStore = {
  async getItem(key) {
    return localStorage.getItem(key);
  },
  async setItem(key, value) {
    localStorage.setItem(key, value);
  },
  async removeItem(key) {
    localStorage.removeItem(key);
  },
  async getAllKeys() {
    return Array.from(localStorage, (_, index) => localStorage.key(index) ?? "");
  },
  async multiRemove(keys) {
    for (const key of keys) {
      localStorage.removeItem(key);
    }
  },
};

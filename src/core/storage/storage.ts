import { storage } from "src/platform/storage";
import { ErrorTracker } from "../errors/errorTracker";

const DEFAULT_CAP = 5;

/** Runs an operation of the device; a failure is reported and yields null. */
export async function reported<T>(operation: () => Promise<T>): Promise<T | null> {
  try {
    return await operation();
  } catch (error) {
    ErrorTracker.captureException(error);
    return null;
  }
}

async function read(key: string): Promise<unknown> {
  const text = await storage.getItem(key);
  return text === null ? null : JSON.parse(text);
}

/** JSON values by key, kept on the device. Nothing here fails towards the caller. */
export const Storage = {
  /** The type is the caller's knowledge of what it stored. */
  getData: <T>(key: string): Promise<T | null> => reported(async () => (await read(key)) as T | null),

  /** Answers whether the value is stored: a full device takes none. */
  async storeData(key: string, value: unknown): Promise<boolean> {
    const isStored = await reported(async () => {
      // "undefined" has no JSON text.
      await storage.setItem(key, JSON.stringify(value ?? null));
      return true;
    });
    return isStored ?? false;
  },

  /** Puts the items in front of the stored list and keeps at most `cap`. */
  async appendData<T>(
    key: string,
    items: readonly T[],
    transform: (items: readonly T[]) => readonly T[] = (all) => all,
    cap = DEFAULT_CAP,
  ): Promise<void> {
    await reported(async () => {
      const stored = await Storage.getData<unknown>(key);
      if (!Array.isArray(items)) {
        throw new Error(`Data must be array. Received ${JSON.stringify(items)}`);
      }
      const all = Array.isArray(stored) ? transform([...items, ...(stored as T[])]) : items;
      await storage.setItem(key, JSON.stringify(all.slice(0, cap)));
    });
  },

  findKeys: async (prefix: string): Promise<readonly string[]> =>
    ((await reported(storage.getAllKeys)) ?? []).filter((key) => key.startsWith(prefix)),

  async removeItem(key: string): Promise<void> {
    await reported(() => storage.removeItem(key));
  },

  async removeItems(keys: readonly string[]): Promise<void> {
    await reported(() => storage.multiRemove(keys));
  },
};

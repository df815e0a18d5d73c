import { hasPassed, Storage, StorageKeys } from "src/core";
import { v5 as createFingerprint } from "uuid";

/** A change that was sent and of which nobody knows yet whether it was made. */
export interface Doubt {
  readonly sentAt: number;
  /** Milliseconds from then on in which the request may still be on its way. */
  readonly way: number;
  /** Milliseconds. Whoever wants the same again after that means it. */
  readonly lasts: number;
  /** The records like the one that it makes that stood there before. */
  readonly known: readonly string[];
  /** The person has heard that nobody can say, as the marketplace's records can't be read. */
  readonly isTold?: boolean;
}

let doubts: Promise<Map<string, Doubt>> | undefined;

async function load(): Promise<Map<string, Doubt>> {
  const stored = await Storage.getData<[string, Doubt][]>(StorageKeys.DOUBTED_CHANGES);
  return new Map(Array.isArray(stored) ? stored : []);
}

async function open(): Promise<Map<string, Doubt>> {
  doubts ??= load();
  const all = await doubts;
  for (const [key, { sentAt, lasts }] of all) {
    if (hasPassed(lasts, sentAt)) {
      all.delete(key);
    }
  }
  return all;
}

/** Tells changes apart without keeping what they say: that may be private, and this outlives a logout. */
export const keyOfChange = (subject: string, content: unknown): string =>
  createFingerprint(JSON.stringify([subject, content]), createFingerprint.URL);

export const findDoubt = async (key: string): Promise<Doubt | undefined> => (await open()).get(key);

export async function keepDoubt(key: string, doubt: Doubt): Promise<void> {
  const all = await open();
  all.set(key, doubt);
  await Storage.storeData(StorageKeys.DOUBTED_CHANGES, [...all]);
}

export async function endDoubt(key: string): Promise<void> {
  const all = await open();
  if (all.delete(key)) {
    await Storage.storeData(StorageKeys.DOUBTED_CHANGES, [...all]);
  }
}

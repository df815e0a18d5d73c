import { hasPassed, now, Storage, StorageKeys } from "src/core";
import { v5 as createFingerprint } from "uuid";

/** A change that was sent and of which nobody knows yet whether it was made. */
interface Doubt {
  readonly sentAt: number;
  /** The records like the one that it makes that stood there before. */
  readonly known: readonly string[];
}

/** Whoever wants the same again after an hour means it. */
const LIFETIME = 3_600_000;

let doubts: Promise<Map<string, Doubt>> | undefined;

async function load(): Promise<Map<string, Doubt>> {
  const stored = await Storage.getData<[string, Doubt][]>(StorageKeys.DOUBTED_CHANGES);
  return new Map(Array.isArray(stored) ? stored : []);
}

async function open(): Promise<Map<string, Doubt>> {
  doubts ??= load();
  const all = await doubts;
  for (const [key, { sentAt }] of all) {
    if (hasPassed(LIFETIME, sentAt)) {
      all.delete(key);
    }
  }
  return all;
}

/** Tells changes apart without keeping what they say: that may be private, and this outlives a logout. */
export const keyOfChange = (subject: string, content: unknown): string =>
  createFingerprint(JSON.stringify([subject, content]), createFingerprint.URL);

export const findDoubt = async (key: string): Promise<Doubt | undefined> => (await open()).get(key);

export async function keepDoubt(key: string, known: readonly string[]): Promise<void> {
  const all = await open();
  all.set(key, { sentAt: now(), known });
  await Storage.storeData(StorageKeys.DOUBTED_CHANGES, [...all]);
}

export async function endDoubt(key: string): Promise<void> {
  const all = await open();
  if (all.delete(key)) {
    await Storage.storeData(StorageKeys.DOUBTED_CHANGES, [...all]);
  }
}

import { hasPassed, Storage, StorageKeys } from "src/core";
import { createQueue } from "src/platform/queue";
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

/** A full device stores none. */
const unstored = new Map<string, Doubt>();

/** Other tabs of the app keep theirs in the same place, so it is read anew each time. */
async function read(): Promise<Map<string, Doubt>> {
  const stored = await Storage.getData<[string, Doubt][]>(StorageKeys.DOUBTED_CHANGES);
  const all = [...(Array.isArray(stored) ? stored : []), ...unstored];
  return new Map(all.filter(([, { sentAt, lasts }]) => !hasPassed(lasts, sentAt)));
}

const inOrder = createQueue();

/** Tells changes apart without keeping what they say: that may be private, and this outlives a logout. */
export const keyOfChange = (subject: string, content: unknown): string =>
  createFingerprint(JSON.stringify([subject, content]), createFingerprint.URL);

export const findDoubt = async (key: string): Promise<Doubt | undefined> => (await inOrder(read)).get(key);

export const keepDoubt = (key: string, doubt: Doubt): Promise<void> =>
  inOrder(async () => {
    const all = (await read()).set(key, doubt);
    if (await Storage.storeData(StorageKeys.DOUBTED_CHANGES, [...all])) {
      unstored.clear();
    } else {
      unstored.set(key, doubt);
    }
  });

export const endDoubt = (key: string): Promise<void> =>
  inOrder(async () => {
    const all = await read();
    unstored.delete(key);
    if (all.delete(key)) {
      await Storage.storeData(StorageKeys.DOUBTED_CHANGES, [...all]);
    }
  });

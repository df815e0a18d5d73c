import { ErrorTracker, Storage, StorageKeys, select } from "src/core";
import { files } from "src/platform/files";
import { call, type SagaGenerator, spawn, take } from "typed-redux-saga";
import { selectDraftImages } from "../selectors";

export async function removeFile(address: string): Promise<void> {
  try {
    if (await files.exists(address)) {
      await files.remove(address);
    }
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

const filesOfThisRun = new Set<string>();

/** Stores where photos lie, so that the next start can remove what this run leaves. */
export function noteFiles(addresses: readonly string[]): Promise<unknown> {
  addresses.forEach((address) => void filesOfThisRun.add(address));
  return Storage.storeData(StorageKeys.VERIFICATION_PHOTOS, [...filesOfThisRun]);
}

async function removeLeftovers(): Promise<void> {
  const addresses = await Storage.getData<string[]>(StorageKeys.VERIFICATION_PHOTOS);
  if (addresses?.length) {
    await Promise.all(addresses.map(removeFile));
    await Storage.storeData(StorageKeys.VERIFICATION_PHOTOS, []);
  }
}

/**
 * Photos of identity papers stay on the device only while the draft holds them. Their addresses are stored, as the draft
 * is not: what an app that was closed midway has left is removed at the next start.
 */
export function* removeDiscardedPhotos(): SagaGenerator<void> {
  yield* call(removeLeftovers);
  let held: readonly string[] = [];
  while (true) {
    yield* take(({ type }: { type: string }) => type.startsWith("USERVERIFICATION/"));
    const addresses = (yield* select(selectDraftImages)).map(({ url }) => url);
    if (addresses.join() !== held.join()) {
      for (const discarded of held.filter((address) => !addresses.includes(address))) {
        yield* spawn(removeFile, discarded);
      }
      yield* spawn(noteFiles, addresses);
      held = addresses;
    }
  }
}

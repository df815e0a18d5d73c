import { ErrorTracker, select } from "src/core";
import { files } from "src/platform/files";
import { type SagaGenerator, spawn, take } from "typed-redux-saga";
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

/** Photos of identity papers stay on the device only while the draft holds them. */
export function* removeDiscardedPhotos(): SagaGenerator<void> {
  let held: readonly string[] = [];
  while (true) {
    yield* take(({ type }: { type: string }) => type.startsWith("USERVERIFICATION/"));
    const addresses = (yield* select(selectDraftImages)).map(({ url }) => url);
    if (addresses.join() !== held.join()) {
      for (const discarded of held.filter((address) => !addresses.includes(address))) {
        yield* spawn(removeFile, discarded);
      }
      held = addresses;
    }
  }
}

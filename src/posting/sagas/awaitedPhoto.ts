import { Storage, StorageKeys } from "src/core";
import { files } from "src/platform/files";
import { type AbandonedPhoto, imagePicker } from "src/platform/imagePicker";
import { createQueue } from "src/platform/queue";

/** Whose draft the camera was opened for. Outlives an app that Android ends behind its camera. */
interface AwaitedPhoto {
  draftKey: string;
  earlierPhotos: readonly string[];
  /** Known from the next start on. */
  outcome?: AbandonedPhoto;
}

const read = () => Storage.getData<AwaitedPhoto>(StorageKeys.AWAITED_PHOTO);
const forget = () => Storage.removeItem(StorageKeys.AWAITED_PHOTO);

/** A draft that comes back waits until the start has looked for its photo. */
const inOrder = createQueue();

export async function awaitPhoto(draftKey: string | null, takePhoto: () => Promise<void>): Promise<void> {
  const earlierPhotos = imagePicker.abandoned?.listPhotos();
  if (!draftKey || !earlierPhotos) {
    return takePhoto();
  }
  await Storage.storeData(StorageKeys.AWAITED_PHOTO, { draftKey, earlierPhotos });
  await takePhoto().finally(forget);
}

/** For the start, which then removes all other leftover files. */
export const findAwaitedPhoto = (): Promise<string | undefined> =>
  inOrder(async () => {
    const awaited = await read();
    if (!awaited) {
      return undefined;
    }
    const outcome = awaited.outcome ?? (await imagePicker.abandoned?.findPhoto(awaited.earlierPhotos));
    await Storage.storeData(StorageKeys.AWAITED_PHOTO, { ...awaited, outcome });
    return typeof outcome === "object" ? outcome.path : undefined;
  });

/** What has become of the photo that this draft waited for in an earlier run. */
export const readOutcome = (draftKey: string): Promise<AbandonedPhoto | undefined> =>
  inOrder(async () => {
    const awaited = await read();
    const outcome = awaited?.draftKey === draftKey ? awaited.outcome : undefined;
    // A logout takes the photo away, too, and so does Android on a full phone.
    const isGone = typeof outcome === "object" && !(await files.exists(outcome.path));
    return isGone ? "lost" : outcome;
  });

export const forgetOutcome = forget;

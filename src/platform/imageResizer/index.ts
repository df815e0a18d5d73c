import { saveInCache } from "../browser/savedFiles.ts";
import { files } from "../files";
import type { ImageResizer } from "./types.ts";
import type { Reduction } from "./worker.ts";
// A line that is weak or gone brings no further script.
import PictureWorker from "./worker.ts?worker&inline";

export type * from "./types.ts";

export const imageResizer: ImageResizer = {
  async resize(address, width, height, quality) {
    const content = await readPicture(address);
    const reduced = await reduceInWorker({ content, box: { width, height }, quality: quality / 100 });
    return saveInCache(reduced, "jpg");
  },
};

/** A camera's photo takes so long to draw that typing beside it would stumble. */
async function reduceInWorker(reduction: Reduction): Promise<Blob> {
  const worker = new PictureWorker();
  try {
    return await new Promise((resolve, reject) => {
      worker.onmessage = ({ data }: MessageEvent<Blob>) => resolve(data);
      worker.onerror = reject;
      worker.postMessage(reduction);
    });
  } finally {
    worker.terminate();
  }
}

async function readPicture(address: string): Promise<Blob> {
  return address.startsWith("file://") || address.startsWith("/")
    ? files.read(address)
    : (await fetch(address)).blob();
}

import { saveInCache } from "../browser/savedFiles.ts";
import { files } from "../files";
import { type Reduction, reducePicture } from "./reducePicture.ts";
import type { ImageResizer } from "./types.ts";

export type * from "./types.ts";

export const imageResizer: ImageResizer = {
  async resize(address, width, height, quality) {
    const reduction = {
      content: await readPicture(address),
      box: { width, height },
      quality: quality / 100,
    };
    // Without a connection the worker's script may not come.
    const reduced = await reduceInWorker(reduction).catch(() => reducePicture(reduction));
    return saveInCache(reduced, "jpg");
  },
};

/** A camera's photo takes so long to draw that typing beside it would stumble. */
async function reduceInWorker(reduction: Reduction): Promise<Blob> {
  const worker = new Worker(new URL("./worker.ts", import.meta.url), { type: "module" });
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

import { drawToJpeg } from "../browser/pictures.ts";
import { fitInto, type Size } from "../pictureSize.ts";

export interface Reduction {
  content: Blob;
  box: Size;
  /** From 0 to 1. */
  quality: number;
}

async function reduce({ content, box, quality }: Reduction): Promise<Blob> {
  const picture = await createImageBitmap(content);
  const reduced = await drawToJpeg(picture, fitInto(picture, box), quality);
  picture.close();
  return reduced;
}

addEventListener("message", ({ data }: MessageEvent<Reduction>) => {
  reduce(data).then((reduced) => postMessage(reduced), reportError);
});

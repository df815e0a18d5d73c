import { drawToJpeg } from "../browser/pictures.ts";
import { saveInCache } from "../browser/savedFiles.ts";
import { files } from "../files";
import { fitInto } from "../pictureSize.ts";
import type { ImageResizer } from "./types.ts";

export type * from "./types.ts";

export const imageResizer: ImageResizer = {
  async resize(address, width, height, quality) {
    const picture = await createImageBitmap(await readPicture(address));
    const resized = await drawToJpeg(picture, fitInto(picture, { width, height }), quality / 100);
    picture.close();
    return saveInCache(resized, "jpg");
  },
};

async function readPicture(address: string): Promise<Blob> {
  return address.startsWith("file://") || address.startsWith("/")
    ? files.read(address)
    : (await fetch(address)).blob();
}

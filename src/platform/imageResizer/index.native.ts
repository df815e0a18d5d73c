import { ImageManipulator, SaveFormat } from "expo-image-manipulator";
import { fitInto } from "../pictureSize.ts";
import type { ImageResizer } from "./types.ts";

export type * from "./types.ts";

export const imageResizer: ImageResizer = {
  async resize(address, width, height, quality) {
    const picture = await ImageManipulator.manipulate(address).renderAsync();
    const resized = await ImageManipulator.manipulate(picture)
      .resize(fitInto(picture, { width, height }))
      .renderAsync();
    const saved = await resized.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
    return saved.uri;
  },
};

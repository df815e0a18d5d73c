import { ImageManipulator, SaveFormat } from "expo-image-manipulator";
import { toFileAddress } from "../files";
import { fitInto } from "../pictureSize.ts";
import type { ImageResizer } from "./types.ts";

export type * from "./types.ts";

export const imageResizer: ImageResizer = {
  async resize(address, width, height, quality) {
    const picture = await ImageManipulator.manipulate(
      address.startsWith("/") ? toFileAddress(address) : address,
    ).renderAsync();
    const resized = await ImageManipulator.manipulate(picture)
      .resize(fitInto(picture, { width, height }))
      .renderAsync();
    const saved = await resized.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
    return saved.uri;
  },
};

import { requireOptionalNativeModule } from "expo";
import { ImageManipulator, type ImageRef, SaveFormat } from "expo-image-manipulator";
import { toFileAddress } from "../files";
import type { ImageResizer } from "./types.ts";

export type * from "./types.ts";

/** Our own, for Android alone: there, what is transparent would become black in a JPEG. */
const pictures = requireOptionalNativeModule<{ layOnWhite(picture: ImageRef): Promise<ImageRef> }>(
  "Pictures",
);

export const imageResizer: ImageResizer = {
  async resize(address, width, height, quality) {
    const source = address.startsWith("/") ? toFileAddress(address) : address;
    // Decoded in its reduced size: the whole of a camera's photo takes more memory than some phones have.
    const bounds = { maxWidth: width, maxHeight: height };
    let picture = await ImageManipulator.manipulate(source, bounds).renderAsync();
    if (pictures) {
      picture = await ImageManipulator.manipulate(await pictures.layOnWhite(picture)).renderAsync();
    }
    const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
    picture.release();
    return uri;
  },
};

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
    const held: { release(): void }[] = [];
    const draw = async (...from: Parameters<typeof ImageManipulator.manipulate>) => {
      const context = ImageManipulator.manipulate(...from);
      held.push(context);
      const picture = await context.renderAsync();
      held.push(picture);
      return picture;
    };
    try {
      // Decoded in its reduced size: the whole of a camera's photo takes more memory than some phones have.
      let picture = await draw(source, { maxWidth: width, maxHeight: height });
      if (pictures) {
        picture = await draw(await pictures.layOnWhite(picture));
      }
      const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
      return uri;
    } finally {
      // The script engine would free them late, as it knows nothing of their size.
      for (const native of held) {
        native.release();
      }
    }
  },
};

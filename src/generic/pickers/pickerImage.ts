import { fs } from "src/core";
import type { PickerImage as PhotoReference } from "src/domain";
import type { PickedImage } from "src/platform/imagePicker";
import { v4 as uuid } from "uuid";

/** A photo that is still on the device. */
export interface PickerImage extends PhotoReference {
  /** Bytes. */
  size: number;
  width: number;
  height: number;
  title?: string;
}

const RANDOM_LENGTH = 16;
const NOBODY = "guest";

/** Photos are known by their owner and a random part from here on. */
export const transformImageToPickerImage =
  (userExternalID: string | undefined) =>
  ({ path, size, width, height, filename }: PickedImage): PickerImage => ({
    url: fs.getURIByPath(path),
    size,
    width,
    height,
    externalID: `${userExternalID ?? NOBODY}-${uuid().slice(0, RANDOM_LENGTH)}`,
    ...(filename && { title: filename }),
  });

import { askForFiles } from "../browser/fileInput.ts";
import { saveInCache } from "../browser/savedFiles.ts";
import { DeviceError } from "../deviceError.ts";
import { abandoned } from "./abandonedPhoto";
import { capturePhoto } from "./captureDialog.ts";
import { cropInCircle } from "./cropDialog.ts";
import { type ImagePicker, ImagePickerFailure, type PickedImage, type PickOptions } from "./types.ts";

export * from "./types.ts";

const extensions: Record<string, string> = { "image/png": "png", "image/webp": "webp", "image/gif": "gif" };

async function keep(content: Blob, filename: string | null): Promise<PickedImage> {
  const picture = await createImageBitmap(content);
  const { width, height } = picture;
  picture.close();
  const path = await saveInCache(content, extensions[content.type] ?? "jpg");
  return { path, width, height, size: content.size, filename };
}

async function keepChosenPart(
  content: Blob,
  filename: string | null,
  options?: PickOptions,
): Promise<PickedImage> {
  const chosen = options?.cropInCircle ? await cropInCircle(content) : content;
  if (!chosen) {
    throw new DeviceError(ImagePickerFailure.CANCELLED);
  }
  return keep(chosen, filename);
}

const toDeviceError = (cause: unknown): DeviceError =>
  cause instanceof DeviceError
    ? cause
    : new DeviceError(ImagePickerFailure.NO_IMAGE_DATA, "The browser cannot read this picture", { cause });

export const imagePicker: ImagePicker = {
  fetchesPictures: false,
  async openGallery({ multiple, maxFiles, ...options }) {
    const chosen = await askForFiles({ accept: "image/*", multiple });
    if (!chosen) {
      throw new DeviceError(ImagePickerFailure.CANCELLED);
    }
    const results = await Promise.allSettled(
      chosen.slice(0, maxFiles).map((file) => keepChosenPart(file, file.name, options)),
    );
    const images = results.flatMap((result) => (result.status === "fulfilled" ? [result.value] : []));
    const failed = results.find((result) => result.status === "rejected");
    const excess = chosen.length > maxFiles ? new DeviceError(ImagePickerFailure.TOO_MANY_IMAGES) : undefined;
    const failure = failed ? toDeviceError(failed.reason) : excess;
    if (failure && images.length === 0) {
      throw failure;
    }
    return { images, failure };
  },
  async openCamera(options) {
    return keepChosenPart(await capturePhoto(), null, options);
  },
  abandoned,
};

import { imageResizer } from "src/platform/imageResizer";
import { ErrorTracker } from "../errors/errorTracker";

interface SizeBox {
  width: number;
  height: number;
}

const JPEG_QUALITY = 80;

/** The image with the address of a copy that fits the box, or as it was when it cannot be resized. */
export async function resizeImage<Image extends { url: string }>(image: Image, box: SizeBox): Promise<Image> {
  try {
    return { ...image, url: await imageResizer.resize(image.url, box.width, box.height, JPEG_QUALITY) };
  } catch (error) {
    ErrorTracker.captureException(error);
    return image;
  }
}

/** One after the other: several photos at once take more memory than small phones have. */
export async function resizeImages<Image extends { url: string }>(
  images: readonly Image[],
  box: SizeBox,
): Promise<Image[]> {
  const resized: Image[] = [];
  for (const image of images) {
    resized.push(await resizeImage(image, box));
  }
  return resized;
}

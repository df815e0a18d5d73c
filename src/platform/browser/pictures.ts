import type { Size } from "../pictureSize.ts";

export async function drawToJpeg(source: CanvasImageSource, size: Size, quality: number): Promise<Blob> {
  const canvas = new OffscreenCanvas(size.width, size.height);
  const context = canvas.getContext("2d");
  if (!context) {
    throw new Error("The browser cannot draw pictures");
  }
  context.fillStyle = "white";
  context.fillRect(0, 0, size.width, size.height);
  context.imageSmoothingQuality = "high";
  context.drawImage(source, 0, 0, size.width, size.height);
  return canvas.convertToBlob({ type: "image/jpeg", quality });
}

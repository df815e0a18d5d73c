import { drawToJpeg } from "./pictures.ts";

type Facing = "user" | "environment";

export async function startCamera(facing: Facing): Promise<MediaStream> {
  if (!navigator.mediaDevices) {
    throw new DOMException("The page may not use a camera", "NotFoundError");
  }
  // Wishes, not demands: a computer's only camera serves for both sides.
  return navigator.mediaDevices.getUserMedia({
    video: { facingMode: facing, width: { ideal: 1920 }, height: { ideal: 1440 } },
  });
}

export function stopCamera(stream: MediaStream | null): void {
  for (const track of stream?.getTracks() ?? []) {
    track.stop();
  }
}

export interface Shot {
  content: Blob;
  width: number;
  height: number;
}

/** Takes what the preview shows. `quality` goes from 0 to 1. */
export async function takeShot(preview: HTMLVideoElement, quality: number): Promise<Shot> {
  const { videoWidth: width, videoHeight: height } = preview;
  if (width === 0) {
    throw new Error("The camera shows no picture yet");
  }
  return { content: await drawToJpeg(preview, { width, height }, quality), width, height };
}

import { startCamera, stopCamera, takeShot } from "../browser/camera.ts";
import { createFooter, createFullScreenButton, openFullScreen } from "../browser/fullScreen.ts";
import { simulation } from "../browser/simulation.ts";
import { systemTexts } from "../browser/texts.ts";
import { DeviceError } from "../deviceError.ts";
import { ImagePickerFailure } from "./types.ts";

const cameraFailures: Record<string, string> = {
  NotAllowedError: ImagePickerFailure.NO_CAMERA_PERMISSION,
  NotFoundError: ImagePickerFailure.CAMERA_NOT_AVAILABLE,
};

async function openStream(): Promise<MediaStream> {
  const permission = simulation.settings.get().permissions.camera;
  if (permission && permission !== "granted") {
    throw new DeviceError(ImagePickerFailure.NO_CAMERA_PERMISSION);
  }
  try {
    return await startCamera("environment");
  } catch (error) {
    const name = error instanceof DOMException ? error.name : "";
    const code = cameraFailures[name] ?? ImagePickerFailure.FAILED_TO_OPEN_CAMERA;
    throw new DeviceError(code, code, { cause: error });
  }
}

/** Stands for the phone's camera app: preview, shutter, "Cancel". */
export async function capturePhoto(): Promise<Blob> {
  const texts = systemTexts();
  const stream = await openStream();
  const preview = document.createElement("video");
  Object.assign(preview, { srcObject: stream, autoplay: true, muted: true, playsInline: true });
  try {
    return await new Promise<Blob>((resolve, reject) => {
      const cancel = () => reject(new DeviceError(ImagePickerFailure.CANCELLED));
      const shutter = createFullScreenButton(
        texts.takePhoto,
        () => {
          takeShot(preview, 1)
            .then(({ content }) => resolve(content), reject)
            .finally(close);
        },
        "shutter",
      );
      shutter.disabled = true;
      preview.addEventListener("loadeddata", () => {
        shutter.disabled = false;
      });
      const leave = createFullScreenButton(texts.cancel, () => {
        close();
        cancel();
      });
      const close = openFullScreen(texts.camera, [preview, createFooter(leave, shutter)], cancel);
      // A camera that is pulled out would leave its last picture standing, or a black one.
      stream.getTracks()[0]?.addEventListener("ended", () => {
        close();
        reject(new DeviceError(ImagePickerFailure.CAMERA_NOT_AVAILABLE));
      });
    });
  } finally {
    stopCamera(stream);
  }
}

import type { ControlledPermission } from "../controls.ts";
import type { PermissionStatus } from "./types.ts";

/** The browser's names; what has none here needs no permission in a browser. */
const browserNames: Partial<Record<ControlledPermission, PermissionName>> = {
  camera: "camera",
  microphone: "microphone",
  location: "geolocation",
  notifications: "notifications",
};

/** "denied" can still be asked for; a browser that refuses for good says so by "denied". */
const statuses: Record<PermissionState, PermissionStatus> = {
  granted: "granted",
  prompt: "denied",
  denied: "blocked",
};

export async function readBrowser(permission: ControlledPermission): Promise<PermissionStatus> {
  const name = browserNames[permission];
  if (!name) {
    return "granted";
  }
  if (name === "notifications" && typeof Notification === "undefined") {
    return "unavailable";
  }
  try {
    return statuses[(await navigator.permissions.query({ name })).state];
  } catch {
    // Some browsers cannot be asked beforehand about the camera and the microphone.
    return "denied";
  }
}

async function askForMedia(permission: "camera" | "microphone"): Promise<PermissionStatus> {
  if (!navigator.mediaDevices) {
    return "unavailable";
  }
  try {
    const stream = await navigator.mediaDevices.getUserMedia(
      permission === "camera" ? { video: true } : { audio: true },
    );
    for (const track of stream.getTracks()) {
      track.stop();
    }
    return "granted";
  } catch (error) {
    const isMissing = error instanceof DOMException && error.name === "NotFoundError";
    return isMissing ? "unavailable" : readBrowser(permission);
  }
}

const PATIENCE_WITH_POSITION = 15_000;

function askForPosition(): Promise<PermissionStatus> {
  let limit: ReturnType<typeof setTimeout> | undefined;
  return new Promise<PermissionStatus>((resolve) => {
    // A browser calls nothing back while its question stands unanswered, nor while it finds no position.
    limit = setTimeout(() => resolve(readBrowser("location")), PATIENCE_WITH_POSITION);
    navigator.geolocation.getCurrentPosition(
      () => resolve("granted"),
      // A position that cannot be found was still allowed to be looked for.
      (error) => resolve(error.code === error.PERMISSION_DENIED ? readBrowser("location") : "granted"),
    );
  }).finally(() => clearTimeout(limit));
}

/** A question that was only closed can be asked again, so after a refusal the browser is read anew. */
export async function askBrowser(permission: ControlledPermission): Promise<PermissionStatus> {
  const current = await readBrowser(permission);
  if (current !== "denied") {
    return current;
  }
  switch (permission) {
    case "camera":
    case "microphone":
      return askForMedia(permission);
    case "location":
      return askForPosition();
    case "notifications":
      await Notification.requestPermission();
      return readBrowser(permission);
    default:
      return current;
  }
}

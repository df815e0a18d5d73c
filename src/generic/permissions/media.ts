import { system } from "src/platform/system";
import { arePermissionsBlocked, arePermissionsDenied, checkOrRequest } from "./checks";
import { BlockedPermissionError, DeniedPermissionError } from "./errors";

export const checkOrRequestCameraPermissions = () => checkOrRequest("camera");
export const isCameraPermissionsBlocked = () => arePermissionsBlocked("camera");
export const isCameraPermissionsDenied = () => arePermissionsDenied("camera");

export const checkOrRequestGalleryPermissions = () => checkOrRequest("photos");
export const isGalleryPermissionsBlocked = () => arePermissionsBlocked("photos");
export const isGalleryPermissionsDenied = () => arePermissionsDenied("photos");

/** Rejects when the photos are out of reach. Somebody who chose some of them may open the picker all the same. */
export async function validateGalleryPermissions(): Promise<void> {
  if (await isGalleryPermissionsBlocked()) {
    throw new BlockedPermissionError();
  }
  await checkOrRequestGalleryPermissions();
  if (await isGalleryPermissionsDenied()) {
    throw new DeniedPermissionError();
  }
}

const FIRST_ANDROID_WITHOUT_FILE_PERMISSION = 30;

/** Newer Android phones give access to each document that is picked. */
const needsNoFilePermission = (): boolean =>
  system.isAndroid && Number(system.osVersion) >= FIRST_ANDROID_WITHOUT_FILE_PERMISSION;

export const checkOrRequestFilePermissions = async () => needsNoFilePermission() || checkOrRequest("files");
export const isFilePermissionBlocked = async () => !needsNoFilePermission() && arePermissionsBlocked("files");
export const isFilePermissionDenied = async () => !needsNoFilePermission() && arePermissionsDenied("files");

export async function validateFilePermission(): Promise<void> {
  if (await isFilePermissionBlocked()) {
    throw new Error("File Permission Blocked");
  }
  await checkOrRequestFilePermissions();
  if (await isFilePermissionDenied()) {
    throw new Error("File Permission Denied");
  }
}

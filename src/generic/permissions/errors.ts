import { ImagePickerFailure } from "src/platform/imagePicker";

/** Only the system's settings can give access to the photos. */
export class BlockedPermissionError extends Error {
  override readonly name = "BlockedPermissionError";
  readonly code = ImagePickerFailure.NO_LIBRARY_PERMISSION;
}

/** The person has just refused access to the photos. */
export class DeniedPermissionError extends Error {
  override readonly name = "DeniedPermissionError";
  readonly code = "E_PERMISSION_MISSING";
}

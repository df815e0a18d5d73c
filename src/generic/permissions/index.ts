export { arePermissionsAllowed } from "./checks";
export { BlockedPermissionError, DeniedPermissionError } from "./errors";
export { checkAndRequestLocationProviderEnabled, checkOrRequestLocationPermissions } from "./location";
export {
  checkOrRequestCameraPermissions,
  checkOrRequestFilePermissions,
  checkOrRequestGalleryPermissions,
  isCameraPermissionsBlocked,
  isCameraPermissionsDenied,
  isFilePermissionBlocked,
  isFilePermissionDenied,
  isGalleryPermissionsBlocked,
  isGalleryPermissionsDenied,
  validateFilePermission,
  validateGalleryPermissions,
} from "./media";
export {
  checkAndRequestNotificationsPermission,
  rememberNotificationsAnswer,
  shouldOfferNotifications,
  useNotificationsStatus,
} from "./notifications";
export { OpenAppSettings, useShowFilesPermissionModal, useShowGalleryPermissionsModal } from "./settings";

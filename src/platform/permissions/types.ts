export type PermissionStatus = "granted" | "denied" | "blocked" | "unavailable" | "limited";

export type Permission = "camera" | "microphone" | "photos" | "files" | "location" | "appTracking";

export interface Permissions {
  check(permission: Permission): Promise<PermissionStatus>;
  checkMultiple<P extends Permission>(permissions: readonly P[]): Promise<Record<P, PermissionStatus>>;
  request(permission: Permission): Promise<PermissionStatus>;
  checkNotifications(): Promise<PermissionStatus>;
  requestNotifications(options: readonly ("alert" | "sound" | "badge")[]): Promise<PermissionStatus>;
  /** Opens the system's page of settings of this app. */
  openSettings(): Promise<void>;
}

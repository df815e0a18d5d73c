export { registerDeviceSaga } from "./deviceRegistering";
export { setupMoEngageSaga } from "./engagement";
export { useResetNotificationBadge } from "./useResetNotificationBadge";

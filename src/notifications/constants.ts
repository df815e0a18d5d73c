import { actionsOfResource } from "src/api";
import { Resource } from "src/core";

const resourceActions = actionsOfResource(Resource.NOTIFICATIONS);
const prefix = Resource.NOTIFICATIONS.toUpperCase();

export const NotificationsActions = {
  ...resourceActions,
  NOTIFICATION_READ: `${prefix}/NOTIFICATION_READ`,
  NOTIFICATIONS_VIEWED: `${prefix}/NOTIFICATIONS_VIEWED`,
} as const;

export const MessagingActions = {
  /** Makes the device known for push messages, for whoever is signed in. */
  REGISTER_UNREGISTER_DEVICE: "MESSAGING/REGISTER_UNREGISTER_DEVICE",
} as const;

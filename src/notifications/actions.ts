import { NotificationsActions } from "./constants";

export const setNotificationsViewed = () => ({ type: NotificationsActions.NOTIFICATIONS_VIEWED });

export const setNotificationRead = (notificationID: number) => ({
  type: NotificationsActions.NOTIFICATION_READ,
  data: { notificationID },
});

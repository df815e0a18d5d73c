import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useSelector } from "src/core";
import { setNotificationRead, setNotificationsViewed } from "./actions";
import { selectHasNewNotifications, selectNotifications } from "./selectors";

export const useNotifications = () => useSelector(selectNotifications);
export const useHasNewNotifications = () => useSelector(selectHasNewNotifications);

export function useNotificationsViewed(): () => void {
  const dispatch = useDispatch();
  return useCallback(() => void dispatch(setNotificationsViewed()), [dispatch]);
}

export function useNotificationRead(): (notificationID: number) => void {
  const dispatch = useDispatch();
  return useCallback((notificationID) => void dispatch(setNotificationRead(notificationID)), [dispatch]);
}

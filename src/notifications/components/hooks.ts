import { useCallback, useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { ResourceFetchReason, useLoadResource } from "src/api";
import { ErrorTracker, Resource } from "src/core";
import type { NotificationRecord } from "src/domain";
import { deepLinkNavigate } from "src/navigation";
import { useUserExternalID } from "src/session";
import { useIsFetchingNotifications, useNotificationRead } from "../hooks";
import { PushNotificationProviderFactory } from "../push";

export const useLoadMore = () => useLoadResource(Resource.NOTIFICATIONS, ResourceFetchReason.LOAD_NEXT_PAGE);

/** Until the list has been pulled once, loading shows in its place and not above it. */
export function useRefreshControl() {
  const isFetching = useIsFetchingNotifications();
  const userExternalID = useUserExternalID() ?? "";
  const [isFirstLoad, setFirstLoad] = useState(true);
  const dispatchRefresh = useLoadResource(Resource.NOTIFICATIONS, ResourceFetchReason.USER_REFRESH, {
    userExternalID,
  });
  const onRefresh = () => {
    dispatchRefresh();
    setFirstLoad(false);
  };
  return {
    refreshingInitially: isFetching && isFirstLoad,
    refreshing: isFetching && !isFirstLoad,
    onRefresh,
  };
}

/** Marks the notification as read and opens its link. */
export function useOnNotificationItemPress({ url, id }: Pick<NotificationRecord, "url" | "id">): () => void {
  const dispatch = useDispatch();
  const markAsRead = useNotificationRead();
  return useCallback(() => {
    markAsRead(id);
    dispatch(deepLinkNavigate(url));
  }, [markAsRead, dispatch, id, url]);
}

/** Opens the link of the message that started the app. */
export function useNavigateOnInitialNotification(): () => void {
  const dispatch = useDispatch();
  const url = useRef<string | undefined>(undefined);
  useEffect(() => {
    PushNotificationProviderFactory.getInstance()
      .then((provider) => provider.getInitialNotificationData())
      .then((data) => {
        url.current = data?.url;
      })
      .catch(ErrorTracker.captureException);
  }, []);
  return useCallback(() => {
    if (url.current) {
      dispatch(deepLinkNavigate(url.current));
    }
  }, [dispatch]);
}

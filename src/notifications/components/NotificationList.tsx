import { memo } from "react";
import {
  ResourceFetchReason,
  useIsAwaited,
  useIsPulled,
  useIsResourceInErrorState,
  useIsRunning,
  useLoadResource,
} from "src/api";
import { useFresh, useReturn } from "src/api/fresh";
import { _, addTestID, Resource } from "src/core";
import type { NotificationRecord } from "src/domain";
import { ErrorMessageWithRetry, GraphicWithTitleAndMessage, List, LoadingWithText } from "src/generic";
import { useTheme } from "src/kit";
import { RefreshControl } from "src/platform/refreshControl";
import { Icons } from "src/theme";
import { useNotifications, useNotificationsViewed } from "../hooks";
import { useLoadMore } from "./hooks";
import { NotificationListItem } from "./NotificationListItem";

const keyOf = ({ id }: NotificationRecord) => String(id);
const renderNotification = (notification: NotificationRecord) => (
  <NotificationListItem notification={notification} />
);

/** A list that could not be loaded is not an empty one. */
function NoNotifications() {
  const load = useLoadResource(Resource.NOTIFICATIONS, ResourceFetchReason.FOREGROUND_REFRESH);
  return useIsResourceInErrorState(Resource.NOTIFICATIONS) ? (
    <ErrorMessageWithRetry subtitle={_("notifications")} onRetryPress={load} />
  ) : (
    <GraphicWithTitleAndMessage
      image={Icons.NOTIFICATIONS_BELL}
      title={_("No notifications yet")}
      message={_("Check back here for updates")}
    />
  );
}

export const NotificationList = memo(() => {
  useFresh(Resource.NOTIFICATIONS);
  // Some may have come while another screen lay above.
  useReturn(useNotificationsViewed());
  const theme = useTheme();
  const notifications = useNotifications();
  const loadMore = useLoadMore();
  const isBusy = useIsRunning(Resource.NOTIFICATIONS);
  const refresh = useLoadResource(Resource.NOTIFICATIONS, ResourceFetchReason.USER_REFRESH);
  const isPulled = useIsPulled(Resource.NOTIFICATIONS);
  if (useIsAwaited(Resource.NOTIFICATIONS)) {
    return <LoadingWithText text={_("Loading notifications...")} />;
  }
  return (
    <List
      {...addTestID("notificationsList")}
      rows={notifications}
      keyOf={keyOf}
      renderRow={renderNotification}
      onEndReached={isBusy ? undefined : loadMore}
      refreshControl={
        <RefreshControl
          refreshing={isPulled}
          onRefresh={refresh}
          tintColor={theme["color-primary-default"]}
        />
      }
      whenEmpty={<NoNotifications />}
    />
  );
});

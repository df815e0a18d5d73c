import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource } from "src/core";
import type { NotificationRecord } from "src/domain";

export const selectNotificationsData = createResourceSelector(Resource.NOTIFICATIONS);

/** A page repeats the end of the one before it when new notifications have come in between. */
export const selectNotifications = createSelector(
  [selectNotificationsData],
  (page): readonly NotificationRecord[] =>
    page
      ? [...new Map(page.results.map((notification) => [notification.id, notification])).values()]
      : EMPTY_ARRAY,
);

export const selectNextPageURL = (state: object) => selectNotificationsData(state)?.next;

export const selectNewNotifications = createSelector([selectNotifications], (notifications) =>
  notifications.filter(({ viewedAt }) => !viewedAt),
);

/** How many there are. */
export const selectHasAnyNotifications = (state: object): number => selectNotifications(state).length;

export const selectHasNewNotifications = (state: object): boolean => selectNewNotifications(state).length > 0;

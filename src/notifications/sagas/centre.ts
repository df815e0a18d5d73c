import {
  API,
  createKordaFetchResourceSaga,
  type FetchResourceAction,
  ResourceFetchReason,
  selectAPI,
} from "src/api";
import { clock, ErrorTracker, Resource, select } from "src/core";
import type { NotificationRecord } from "src/domain";
import { getCurrentRoute, MainRoutes } from "src/navigation";
import { selectUserExternalID } from "src/session/user/selectors";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import type { setNotificationRead } from "../actions";
import { NotificationsActions } from "../constants";
import { selectNewNotifications, selectNextPageURL, selectNotificationsData } from "../selectors";

export const baseFetchNotifications = createKordaFetchResourceSaga(
  Resource.NOTIFICATIONS,
  NotificationsActions,
);

export function* fetchNotificationsSaga({ reason }: FetchResourceAction): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  const isNextPage = reason === ResourceFetchReason.LOAD_NEXT_PAGE;
  const nextPageURL = isNextPage ? yield* select(selectNextPageURL) : undefined;
  if (!userExternalID || (isNextPage && !nextPageURL)) {
    return;
  }
  const params = { userExternalID, ...(nextPageURL ? { nextPageURL } : {}) };
  yield* call(baseFetchNotifications, { type: NotificationsActions.FETCH, reason, params });
  if (isNextPage || getCurrentRoute() === MainRoutes.NOTIFICATION_CENTER) {
    yield* call(notificationsViewedSaga);
  }
}

type Change = Partial<Pick<NotificationRecord, "viewedAt" | "readAt">>;

/** Marks notifications in the list as it is by now: others may have come, or somebody else may have signed in. */
function* changeNotifications(
  userExternalID: string,
  ids: readonly number[],
  change: Change,
): SagaGenerator<void> {
  const page = yield* select(selectNotificationsData);
  if (!page || (yield* select(selectUserExternalID)) !== userExternalID) {
    return;
  }
  const results = page.results.map((notification) =>
    ids.includes(notification.id) ? { ...notification, ...change } : notification,
  );
  // Leaves the state of a running fetch alone.
  yield* put({ type: NotificationsActions.INSERT, data: { ...page, results } });
}

export function* notificationsViewedSaga(): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  const notificationIDs = (yield* select(selectNewNotifications)).map(({ id }) => id);
  if (!userExternalID || notificationIDs.length === 0) {
    return;
  }
  try {
    const client = yield* selectAPI(API.KORDA);
    yield* call([client, client.viewedNotifications], { userExternalID, notificationIDs });
    yield* changeNotifications(userExternalID, notificationIDs, { viewedAt: clock().unixEpochNow() });
  } catch (error) {
    yield* put({ type: NotificationsActions.SET_CREATION_ERROR, error });
    ErrorTracker.captureException(error);
  }
}

export function* notificationReadSaga({
  data: { notificationID },
}: ReturnType<typeof setNotificationRead>): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  if (!userExternalID) {
    return;
  }
  try {
    const client = yield* selectAPI(API.KORDA);
    yield* call([client, client.readNotification], { userExternalID, notificationID });
    yield* changeNotifications(userExternalID, [notificationID], { readAt: clock().unixEpochNow() });
  } catch (error) {
    yield* put({ type: NotificationsActions.SET_CREATION_ERROR, error });
  }
}

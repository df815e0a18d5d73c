import { followLink } from "src/navigation";
import { call, type SagaGenerator, takeEvery, takeLatest } from "typed-redux-saga";
import { NotificationsActions } from "../constants";
import { PushNotificationProviderFactory } from "../push";
import { fetchNotificationsSaga, notificationReadSaga, notificationsViewedSaga } from "./centre";
import {
  createNotificationsMessageOpenedChannel,
  createPushNotificationsForegroundChannel,
  fetchOnPushNotificationReceivedSaga,
} from "./messages";

export { fetchNotificationsSaga, notificationReadSaga, notificationsViewedSaga } from "./centre";

/** Fetches may overlap: whatever a newer one outdates is dropped when it arrives, and none is left loading for ever. */
export function* notificationsSaga(): SagaGenerator<void> {
  const provider = yield* call(PushNotificationProviderFactory.getInstance);
  const received = yield* call(createPushNotificationsForegroundChannel, provider);
  const opened = yield* call(createNotificationsMessageOpenedChannel, provider);
  yield* takeEvery(NotificationsActions.FETCH, fetchNotificationsSaga);
  yield* takeLatest(NotificationsActions.NOTIFICATIONS_VIEWED, notificationsViewedSaga);
  yield* takeEvery(NotificationsActions.NOTIFICATION_READ, notificationReadSaga);
  yield* takeLatest(opened, followLink);
  yield* takeEvery(received, fetchOnPushNotificationReceivedSaga);
}

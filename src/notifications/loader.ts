import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, select } from "src/core";
import { call, type SagaGenerator } from "typed-redux-saga";
import { fetchNotificationsSaga, notificationsViewedSaga } from "./sagas/centre";
import { selectHasAnyNotifications } from "./selectors";

const firstPage = loadResource(Resource.NOTIFICATIONS, ResourceFetchReason.FOREGROUND_REFRESH);

/** What is listed has been seen; the dot on the bell goes out. */
export function* notificationCenterRouteLoader(): SagaGenerator<void> {
  const hasAny = yield* select(selectHasAnyNotifications);
  yield* call(notificationsViewedSaga);
  if (!hasAny) {
    yield* call(fetchNotificationsSaga, firstPage);
  }
}

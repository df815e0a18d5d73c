import { type EventChannel, eventChannel } from "redux-saga";
import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, select } from "src/core";
import { Toast } from "src/generic/toast";
import { deepLinkNavigate } from "src/navigation";
import { engagement } from "src/platform/engagement";
import { selectUserExternalID } from "src/session/user/selectors";
import { all, call, put, type SagaGenerator } from "typed-redux-saga";
import { type PushMessageData, PushMessageType, type PushNotificationProvider } from "../push";
import { fetchNotificationsSaga } from "./centre";

const VISIBLE_FOR = 5000;

/** The kinds that show a toast, each with the record whose change it tells of. */
const KINDS_WITH_TOAST = new Map<
  string | undefined,
  typeof Resource.USER_VERIFICATION | typeof Resource.WALLET_BALANCE
>([
  ["user_verification", Resource.USER_VERIFICATION],
  ["wallet_top_up", Resource.WALLET_BALANCE],
  ["wallet_expiration", Resource.WALLET_BALANCE],
]);

const refresh = loadResource(Resource.NOTIFICATIONS, ResourceFetchReason.BACKGROUND_REFRESH);

type DeepLinkNavigateAction = ReturnType<typeof deepLinkNavigate>;

/** Messages that the system would have shown, had the app been in the background. */
export function createPushNotificationsForegroundChannel(
  provider: PushNotificationProvider,
): EventChannel<PushMessageData> {
  return eventChannel((emit) => {
    const subscription = provider.onMessage((data, type) => {
      if (type !== PushMessageType.DATA_ONLY) {
        emit(data ?? {});
      }
    });
    return () => provider.removeListener(subscription);
  });
}

/** The links of tapped notifications and campaigns. */
export function createNotificationsMessageOpenedChannel(
  provider: PushNotificationProvider,
): EventChannel<DeepLinkNavigateAction> {
  return eventChannel((emit) => {
    const subscription = provider.onNotificationOpenedApp((data) => emit(deepLinkNavigate(data?.url)));
    const endClicks = engagement.onCampaignClicked((url) => emit(deepLinkNavigate(url)));
    return () => {
      provider.removeListener(subscription);
      endClicks();
    };
  });
}

export function inAppNotificationManager({ type, title, description, appearance }: PushMessageData): void {
  if ((title || description) && KINDS_WITH_TOAST.has(type)) {
    Toast.show({
      type: appearance || "info",
      text1: title,
      text2: description,
      visibilityTime: VISIBLE_FOR,
    });
  }
}

function* refreshChangedRecord({ type }: PushMessageData): SagaGenerator<void> {
  const record = KINDS_WITH_TOAST.get(type);
  const userExternalID = yield* select(selectUserExternalID);
  if (record && userExternalID) {
    yield* put(loadResource(record, ResourceFetchReason.BACKGROUND_REFRESH, { userExternalID }));
  }
}

export function* fetchOnPushNotificationReceivedSaga(data: PushMessageData): SagaGenerator<void> {
  yield* all([
    call(inAppNotificationManager, data),
    call(refreshChangedRecord, data),
    call(fetchNotificationsSaga, refresh),
  ]);
}

import { type EventChannel, eventChannel } from "redux-saga";
import { loadResource, ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import { Toast } from "src/generic/toast";
import { deepLinkNavigate } from "src/navigation";
import { engagement } from "src/platform/engagement";
import { all, call, type SagaGenerator } from "typed-redux-saga";
import { type PushMessageData, PushMessageType, type PushNotificationProvider } from "../push";
import { fetchNotificationsSaga } from "./centre";

const VISIBLE_FOR = 5000;

const KINDS_WITH_TOAST: readonly string[] = ["user_verification", "wallet_top_up", "wallet_expiration"];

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
  if (type && (title || description) && KINDS_WITH_TOAST.includes(type)) {
    Toast.show({
      type: appearance || "info",
      text1: title,
      text2: description,
      visibilityTime: VISIBLE_FOR,
    });
  }
}

export function* fetchOnPushNotificationReceivedSaga(data: PushMessageData): SagaGenerator<void> {
  yield* all([call(inAppNotificationManager, data), call(fetchNotificationsSaga, refresh)]);
}

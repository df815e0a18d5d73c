import { buffers, eventChannel } from "redux-saga";
import { RemoteConfigActions } from "src/api";
import { NexilEffects, SubscriptionMode } from "src/chatsdk";
import { AppStates, callThunk, watchLatest } from "src/core";
import {
  ChatInboxRoutes,
  getCurrentRoute,
  MainRoutes,
  MainTabRoutes,
  ModalRoutes,
  navigationRef,
} from "src/navigation";
import { appLifecycle } from "src/platform/appLifecycle";
import type { SagaGenerator } from "typed-redux-saga";
import { withChatGuardSaga } from "../client";

const CHAT_ROUTES: ReadonlySet<string | undefined> = new Set([
  MainTabRoutes.CHAT_INBOX,
  ...Object.values(ChatInboxRoutes),
  MainRoutes.CHAT_ROOM,
  MainRoutes.SHARE_LOCATION,
  ModalRoutes.SAFETY_TIPS,
  ModalRoutes.REJECT_OFFER,
  ModalRoutes.CHAT_GALLERY_MODAL,
  ModalRoutes.CHAT_SUSPICIOUS_MESSAGE_MODAL,
  ModalRoutes.CHAT_EXTERNAL_LINK_MODAL,
]);

export const setChatMode = withChatGuardSaga(
  function* () {
    const isLookingAtChat =
      appLifecycle.currentState() === AppStates.ACTIVE && CHAT_ROUTES.has(getCurrentRoute());
    yield* callThunk(NexilEffects.setSubscriptionMode, {
      mode: isLookingAtChat ? SubscriptionMode.FULL : SubscriptionMode.HEADLESS,
    });
  },
  { guardOnly: [] },
);

const createNavigationAppStateChannel = () =>
  eventChannel<{ type: "navigation" | "app_state" }>((emit) => {
    const stopAppState = appLifecycle.onStateChange(() => emit({ type: "app_state" }));
    const stopNavigation = navigationRef.addListener("state", () => emit({ type: "navigation" }));
    return () => {
      stopAppState();
      stopNavigation();
    };
  }, buffers.sliding(1));

/** The client hears every event only while somebody looks at the chat. */
export function* chatModeSaga(): SagaGenerator<void> {
  yield* watchLatest(createNavigationAppStateChannel(), setChatMode);
  // A maintenance may end while a chat is open.
  yield* watchLatest(RemoteConfigActions.SET, setChatMode);
}

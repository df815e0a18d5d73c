import {
  KordaNexilChatApi,
  selectNexilTokenExpiredInterval,
  selectNexilTokenExpiresSoonInterval,
} from "src/api";
import { NexilConfigs, select } from "src/core";
import { FirebaseStorage } from "src/login/firebase";
import { selectSessionTokenData } from "src/session";
import type { SagaGenerator } from "typed-redux-saga";
import { ChatSDKLoader } from "../client";
import { ChatStatus } from "../constants";
import { selectChatStatus } from "../selectors";
import { isAway } from "./away";

/** Configures the client with the first remote configuration that allows the chat, for the life of the process. */
export function* initializeChatSaga(): SagaGenerator<void> {
  if (
    ChatSDKLoader.instance.isChatInitialized() ||
    (yield* select(selectChatStatus)) === ChatStatus.MAINTENANCE
  ) {
    return;
  }
  const { accessToken, idToken } = yield* select(selectSessionTokenData);
  const { realtimeServerURL, httpServerURL, tenant, rootStoreKey } = NexilConfigs;
  const lookups = new KordaNexilChatApi();
  ChatSDKLoader.instance.initialize({
    rootStoreKey,
    realtimeServerURL,
    httpServerURL,
    tenant,
    getToken: async () => ({ accessToken, idToken }),
    isAway,
    loadAdsByXID: (xids) => lookups.getAds(xids),
    loadContactsByXID: (xids) => lookups.getUsers(xids),
    storageBucket: FirebaseStorage,
    rpcLoggingEnabled: false,
    tokenExpiresSoonInterval: yield* select(selectNexilTokenExpiresSoonInterval),
    tokenExpiredInterval: (yield* select(selectNexilTokenExpiredInterval)) ?? undefined,
  });
}

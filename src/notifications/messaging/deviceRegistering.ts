import { type EventChannel, eventChannel } from "redux-saga";
import { getI18n, SecureStorage, SecureStorageKeys, watchLatest } from "src/core";
import { FirebaseAuth } from "src/login";
import { cloudFunctions } from "src/platform/cloudFunctions";
import { cloudMessaging } from "src/platform/push";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { MessagingActions } from "../constants";
import { type PushNotificationProvider, PushNotificationProviderFactory } from "../push";

const REGION = "europe-west1";

const orNothing = <Value>(answer: Promise<Value>): Promise<Value | undefined> =>
  answer.catch(() => undefined);

/** Registers the device for whoever is signed in to Firebase. */
async function registerDevice(data: { language: string; HMSToken?: string }): Promise<void> {
  const [idToken, messagingToken] = await Promise.all([
    orNothing(FirebaseAuth.getAccessToken()),
    data.HMSToken ? undefined : orNothing(cloudMessaging.getToken()),
  ]);
  await cloudFunctions.call({
    region: REGION,
    name: "registerDevice",
    data,
    idToken: idToken?.token,
    messagingToken: messagingToken ?? undefined,
  });
}

/** Nothing waits for the call: the next change of the signed-in user makes up for one that failed. */
const registerBehind = (data: Parameters<typeof registerDevice>[0]) => void orNothing(registerDevice(data));

export function* registerUnregisterDeviceSaga(): SagaGenerator<void> {
  const { language } = getI18n();
  if (PushNotificationProviderFactory.hasGMS) {
    registerBehind({ language });
    return;
  }
  const HMSToken = yield* call(SecureStorage.getSensitiveData, SecureStorageKeys.HMS_TOKEN);
  if (HMSToken) {
    registerBehind({ language, HMSToken });
  }
}

/** A token that is already known is registered already. */
export function* hmsRegistrationSaga(token: string): SagaGenerator<void> {
  const stored = yield* call(SecureStorage.getSensitiveData, SecureStorageKeys.HMS_TOKEN);
  if (stored !== token) {
    yield* call(SecureStorage.storeSensitiveData, SecureStorageKeys.HMS_TOKEN, token);
    yield* put({ type: MessagingActions.REGISTER_UNREGISTER_DEVICE });
  }
}

/** The tokens of devices without Google's services. */
export function createPushTokenEventChannel(provider: PushNotificationProvider): EventChannel<string> {
  return eventChannel((emit) => {
    const subscription = provider.onTokenReceived((token) => {
      if (!PushNotificationProviderFactory.hasGMS) {
        emit(token);
      }
    });
    return () => provider.removeListener(subscription);
  });
}

export function* registerDeviceSaga(): SagaGenerator<void> {
  const provider = yield* call(PushNotificationProviderFactory.getInstance);
  yield* watchLatest(MessagingActions.REGISTER_UNREGISTER_DEVICE, registerUnregisterDeviceSaga);
  const tokens = yield* call(createPushTokenEventChannel, provider);
  yield* watchLatest(tokens, hmsRegistrationSaga);
}

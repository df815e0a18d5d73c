import { runSaga, stdChannel } from "redux-saga";
import { ErrorTracker } from "src/core";
import { eventually } from "src/core/testing";
import type { OpenedPushKitNotification, PushKitMessage } from "src/platform/push";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { registerDeviceSaga } from "../messaging/deviceRegistering";
import { HmsProvider, PushMessageType, registerBackgroundHandlers } from ".";

/** A phone without Google's services. */
const phone = vi.hoisted(() => ({
  shown: [] as object[],
  handle: async (_message: PushKitMessage): Promise<unknown> => undefined,
  receive: (_message: PushKitMessage): void => undefined,
  open: (_notification: OpenedPushKitNotification): void => undefined,
  giveToken: (_event: { token: string }): void => undefined,
}));

vi.mock("src/platform/system", async (load) => {
  const { system } = await load<typeof import("src/platform/system")>();
  return { system: { ...system, services: "hms" } };
});
vi.mock(
  "src/platform/secureStore",
  async () => (await import("src/session/testing/device")).secureStoreModule,
);
const callFunction = vi.hoisted(() => vi.fn(async (_call: object) => null));
vi.mock("src/platform/cloudFunctions", () => ({ cloudFunctions: { call: callFunction } }));
vi.mock("src/login/firebase", () => ({
  FirebaseAuth: { getAccessToken: async () => ({ token: "firebase", claims: {} }) },
}));
vi.mock("src/platform/push", () => {
  const subscription = { remove: () => undefined };
  return {
    hasGoogleServices: async () => false,
    filterMessages: () => undefined,
    cloudMessaging: { setBackgroundMessageHandler: () => undefined },
    pushKit: {
      getToken: async () => ({ token: "first" }),
      onTokenReceived: (listener: typeof phone.giveToken) => {
        phone.giveToken = listener;
        return subscription;
      },
      onRemoteMessageReceived: (listener: typeof phone.receive) => {
        phone.receive = listener;
        return subscription;
      },
      onNotificationOpenedApp: (listener: typeof phone.open) => {
        phone.open = listener;
        return subscription;
      },
      localNotification: async (notification: object) => void phone.shown.push(notification),
      setBackgroundMessageHandler: (handler: typeof phone.handle) => {
        phone.handle = handler;
      },
    },
  };
});

beforeEach(() => void phone.shown.splice(0));
afterEach(() => {
  vi.restoreAllMocks();
});

const display = { title: "New price", body: "See it", imageURL: "https://a.example/1.png" };

test("in the background the app shows the message itself, then handles its data", async () => {
  const handle = vi.fn(async () => undefined);
  const report = vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
  registerBackgroundHandlers(handle);
  await phone.handle({ data: JSON.stringify({ type: "new_message", notification: display }) });
  expect(phone.shown).toEqual([
    {
      title: "New price",
      message: "See it",
      bigPictureUrl: "https://a.example/1.png",
      priority: "max",
      importance: "max",
      data: { type: "new_message" },
    },
  ]);
  expect(handle).toHaveBeenLastCalledWith({ type: "new_message", notification: display });

  await phone.handle({ data: JSON.stringify({ type: "a", notification: { title: "No text" } }) });
  expect(handle).toHaveBeenLastCalledWith({ type: "a", notification: { title: "No text" } });
  await phone.handle({});
  expect(report).not.toHaveBeenCalled();
  for (const unreadable of ["{", "7", "null"]) {
    await phone.handle({ data: unreadable });
    expect(handle).toHaveBeenLastCalledWith({});
  }
  expect([phone.shown.length, handle.mock.calls.length]).toEqual([1, 6]);
  expect(report).toHaveBeenCalled();
});

test("the open app gets the data alone; campaigns are followed by their own service", () => {
  const provider = new HmsProvider();
  const received = vi.fn();
  provider.onMessage(received);
  phone.receive({ data: JSON.stringify({ type: "wallet_top_up", notification: display }) });
  expect(received).toHaveBeenCalledExactlyOnceWith({ type: "wallet_top_up" }, PushMessageType.DATA_ONLY);

  const opened = vi.fn();
  provider.onNotificationOpenedApp(opened);
  phone.open({ extras: { push_from: "moengage", notification: { data: { url: "a" } } } });
  phone.open({ extras: { notification: { data: { url: "b" } } } });
  expect(opened).toHaveBeenCalledExactlyOnceWith({ url: "b" }, PushMessageType.DATA_ONLY);
});

test("each new token registers the device once", async () => {
  const channel = stdChannel();
  runSaga({ channel, dispatch: channel.put }, registerDeviceSaga);
  await eventually(() => expect(callFunction).toHaveBeenCalledOnce());
  phone.giveToken({ token: "first" });
  phone.giveToken({ token: "first" });
  phone.giveToken({ token: "second" });
  await eventually(() => expect(callFunction).toHaveBeenCalledTimes(2));
  await new Promise((resolve) => setTimeout(resolve, 20));
  const registering = { region: "europe-west1", name: "registerDevice", idToken: "firebase" };
  expect(callFunction.mock.calls).toMatchObject([
    [{ ...registering, data: { language: "en", HMSToken: "first" } }],
    [{ ...registering, data: { language: "en", HMSToken: "second" } }],
  ]);
});

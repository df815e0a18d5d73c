import { ENVIRONMENT, ServicesProvider } from "src/core";
import { appBadge } from "src/platform/appBadge";
import { cloudMessaging, filterMessages } from "src/platform/push";
import { system } from "src/platform/system";
import { HmsProvider } from "./HmsProvider";
import { isForReader } from "./registration";
import type { PushMessageData } from "./types";

async function countOnIcon(): Promise<void> {
  await appBadge.set((await appBadge.get()) + 1);
}

/**
 * Takes the messages that come while the app is in the background or closed. The system may start the app for them alone:
 * there is no screen then, and no store.
 */
export function registerBackgroundHandlers(handle: (data: PushMessageData) => Promise<unknown>): void {
  filterMessages(isForReader);
  // An iPhone freezes the app as soon as the answer is there.
  cloudMessaging.setBackgroundMessageHandler(({ data = {} }) =>
    Promise.all([system.isIOS && countOnIcon(), handle(data)]),
  );
  if (ENVIRONMENT.servicesProvider === ServicesProvider.HMS) {
    HmsProvider.setHuaweiBackgroundMessageHandler(handle);
  }
}

import { ENVIRONMENT, ErrorTracker, ServicesProvider } from "src/core";
import { hasGoogleServices } from "src/platform/push";
import { FcmProvider } from "./FcmProvider";
import { HmsProvider } from "./HmsProvider";
import type { PushNotificationProvider } from "./PushNotificationProvider";

/** A Huawei build runs on phones with Google's services, too. */
async function findGoogleServices(): Promise<boolean> {
  if (ENVIRONMENT.servicesProvider !== ServicesProvider.HMS) {
    return true;
  }
  try {
    return await hasGoogleServices();
  } catch (error) {
    ErrorTracker.captureException(error);
    return false;
  }
}

let instance: Promise<PushNotificationProvider> | null = null;

async function create(): Promise<PushNotificationProvider> {
  const hasGMS = await findGoogleServices();
  PushNotificationProviderFactory.hasGMS = hasGMS;
  return hasGMS ? new FcmProvider() : new HmsProvider();
}

/** Chooses the push service of this device, once. */
export const PushNotificationProviderFactory = {
  /** Known once the first provider was given out. */
  hasGMS: undefined as boolean | undefined,

  getInstance(): Promise<PushNotificationProvider> {
    instance ??= create();
    return instance;
  },
};

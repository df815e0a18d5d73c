import { Storage, StorageKeys } from "src/core";
import { readStoredUserID } from "src/session/storedTokens";
import type { PushMessageData } from "./types";

/** Whose messages the push services send to this device. */
interface Registration {
  /** Absent when nobody was signed in. */
  userExternalID?: string;
  since: number;
}

const readRegistration = () => Storage.getData<Registration>(StorageKeys.PUSH_REGISTRATION);
const readLogout = () => Storage.getData<number>(StorageKeys.LOGGED_OUT_AT);

export async function rememberRegistration(userExternalID: string | undefined, since: number): Promise<void> {
  const known = await readRegistration();
  if (!known || known.userExternalID !== userExternalID) {
    await Storage.storeData(StorageKeys.PUSH_REGISTRATION, { userExternalID, since });
  }
  const loggedOutAt = await readLogout();
  if (loggedOutAt && loggedOutAt <= since) {
    await Storage.removeItem(StorageKeys.LOGGED_OUT_AT);
  }
}

/** Whether messages may still come for somebody who has logged out. A key store that names nobody may only not have answered. */
export const isLeftBehind = async (): Promise<boolean> =>
  Boolean(await readLogout()) && !(await readStoredUserID());

/**
 * Messages for whoever used the device before go on coming until the services have heard of the change, and then those that
 * were already on their way.
 */
export async function isForReader({ createdAt }: PushMessageData): Promise<boolean> {
  const registration = await readRegistration();
  return (
    !registration ||
    (registration.userExternalID === (await readStoredUserID()) && !(Number(createdAt) < registration.since))
  );
}

import * as LocalAuthentication from "expo-local-authentication";
import * as Vault from "expo-secure-store";
import { createQueue } from "../queue";
import {
  type Credentials,
  PRESENCE_CANCELLED_MESSAGE,
  type SecureStore,
  type UserPresence,
} from "./types.ts";

export * from "./types.ts";

interface GuardedEntry {
  credentials: Credentials;
  presence: string | null;
}

const inOrder = createQueue();
const cancellations = new Set<LocalAuthentication.LocalAuthenticationError>([
  "user_cancel",
  "app_cancel",
  "system_cancel",
]);

/** The vault takes letters, digits, ".", "-" and "_" only. */
function toVaultKey(service: string): string {
  return service.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.codePointAt(0)?.toString(16)}_`);
}

async function read(service: string): Promise<GuardedEntry | null> {
  const stored = await Vault.getItemAsync(toVaultKey(service));
  return stored ? JSON.parse(stored) : null;
}

async function confirmPresence({ promptTitle }: UserPresence): Promise<void> {
  const answer = await LocalAuthentication.authenticateAsync({ promptMessage: promptTitle });
  if (!answer.success) {
    throw new Error(
      cancellations.has(answer.error) ? PRESENCE_CANCELLED_MESSAGE : `Authentication failed: ${answer.error}`,
    );
  }
}

export const secureStore: SecureStore = {
  async get(service, presence) {
    const entry = await inOrder(() => read(service));
    if (entry && (presence || entry.presence !== null)) {
      await confirmPresence(presence ?? { promptTitle: entry.presence ?? "" });
    }
    return entry?.credentials ?? null;
  },
  set: (service, credentials, presence) =>
    inOrder(async () => {
      if (
        presence &&
        (await LocalAuthentication.getEnrolledLevelAsync()) === LocalAuthentication.SecurityLevel.NONE
      ) {
        throw new Error("The device has no screen lock to guard the entry with");
      }
      const entry: GuardedEntry = { credentials, presence: presence?.promptTitle ?? null };
      await Vault.setItemAsync(toVaultKey(service), JSON.stringify(entry), {
        keychainAccessible: Vault.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
      });
    }),
  reset: (service) =>
    inOrder(async () => {
      const entry = await read(service);
      await Vault.deleteItemAsync(toVaultKey(service));
      return entry !== null;
    }),
};

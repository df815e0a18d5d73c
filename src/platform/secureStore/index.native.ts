import * as Vault from "expo-secure-store";
import { Platform } from "react-native";
import { createQueue } from "../queue";
import { OPEN } from "./access";
import {
  type Credentials,
  PRESENCE_CANCELLED_MESSAGE,
  type SecureStore,
  type UserPresence,
} from "./types.ts";

export * from "./types.ts";

/** A guarded secret lies in a vault of its own; its entry only says that it is there, and how to ask for it. */
type Entry = { credentials: Credentials } | { presence: UserPresence };

/** For changes. Reads only wait for those before them: some phones take long for each, and some never answer. */
const inOrder = createQueue();

const GUARDED = { keychainService: "guarded", keychainAccessible: Vault.WHEN_PASSCODE_SET_THIS_DEVICE_ONLY };

/** The system itself asks who is there, and decrypts only afterwards. */
const guardedBy = ({ promptTitle }: UserPresence) => ({
  ...GUARDED,
  requireAuthentication: true,
  authenticationPrompt: promptTitle,
});

/** The vault takes letters, digits, ".", "-" and "_" only. */
function toVaultKey(service: string): string {
  return service.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.codePointAt(0)?.toString(16)}_`);
}

async function read<Value>(service: string, options: Vault.SecureStoreOptions): Promise<Value | null> {
  const stored = await Vault.getItemAsync(toVaultKey(service), options);
  return stored ? JSON.parse(stored) : null;
}

const write = (service: string, value: Entry | Credentials, options: Vault.SecureStoreOptions) =>
  Vault.setItemAsync(toVaultKey(service), JSON.stringify(value), options);

async function readGuarded(service: string, presence: UserPresence): Promise<Credentials | null> {
  try {
    return await read<Credentials>(service, guardedBy(presence));
  } catch (error) {
    // Neither system has a code for it that reaches the script.
    throw /user canceled/i.test(String(error)) ? new Error(PRESENCE_CANCELLED_MESSAGE) : error;
  }
}

export const secureStore: SecureStore = {
  checksPresence: true,
  async get(service, presence) {
    await inOrder(async () => {});
    const entry = await read<Entry>(service, OPEN);
    if (!entry) {
      return null;
    }
    return "presence" in entry ? readGuarded(service, presence ?? entry.presence) : entry.credentials;
  },
  async set(service, credentials, presence) {
    if (presence) {
      if (Platform.OS === "ios") {
        // An iPhone asks who is there before it changes a guarded secret, but not before it takes a new one.
        await Vault.deleteItemAsync(toVaultKey(service), GUARDED);
      }
      // Outside the queue: Android asks here too, and the session's tokens must not wait for the answer.
      await write(service, credentials, guardedBy(presence));
    }
    await inOrder(() => write(service, presence ? { presence } : { credentials }, OPEN));
  },
  reset: (service) =>
    inOrder(async () => {
      const entry = await read<Entry>(service, OPEN);
      await Vault.deleteItemAsync(toVaultKey(service), GUARDED);
      await Vault.deleteItemAsync(toVaultKey(service), OPEN);
      return entry !== null;
    }),
};

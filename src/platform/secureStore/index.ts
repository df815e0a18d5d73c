import { createStore, del, get, promisifyRequest, set, type UseStore } from "idb-keyval";
import { createQueue } from "../queue";
import { confirmPresence } from "./presence";
import type { Credentials, SecureStore } from "./types.ts";

export * from "./types.ts";

interface SealedEntry {
  nonce: Uint8Array<ArrayBuffer>;
  content: ArrayBuffer;
  /** The title of the prompt that guards the entry. */
  presence: string | null;
}

const KEY_NAME = "key";

interface Vault {
  keys: UseStore;
  entries: UseStore;
  key: Promise<CryptoKey>;
}

let openedVault: Vault | undefined;

async function createKey(keys: UseStore): Promise<CryptoKey> {
  const created = await crypto.subtle.generateKey({ name: "AES-GCM", length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  // One transaction, so that two tabs that start together end up with the same key.
  return keys("readwrite", async (store) => {
    const stored: CryptoKey | undefined = await promisifyRequest(store.get(KEY_NAME));
    if (!stored) {
      store.put(created, KEY_NAME);
    }
    return stored ?? created;
  });
}

const readOrCreateKey = async (keys: UseStore): Promise<CryptoKey> =>
  (await get<CryptoKey>(KEY_NAME, keys)) ?? createKey(keys);

function openVault(): Vault {
  if (!openedVault) {
    const keys = createStore("device-keystore", "keys");
    const key = readOrCreateKey(keys);
    openedVault = { keys, entries: createStore("device-secrets", "entries"), key };
    key.catch(() => {
      openedVault = undefined;
    });
  }
  return openedVault;
}

function algorithm(service: string, nonce: Uint8Array<ArrayBuffer>): AesGcmParams {
  return { name: "AES-GCM", iv: nonce, additionalData: new TextEncoder().encode(service) };
}

/** Encrypting takes time: without a queue, a reset could overtake the write that it should undo. */
const inOrder = createQueue();
const changesMade = () => inOrder(async () => {});

async function unseal(service: string, entry: SealedEntry): Promise<Credentials> {
  const content = await crypto.subtle.decrypt(
    algorithm(service, entry.nonce),
    await openVault().key,
    entry.content,
  );
  return JSON.parse(new TextDecoder().decode(content));
}

export const secureStore: SecureStore = {
  checksPresence: confirmPresence !== null,
  async get(service, presence) {
    await changesMade();
    const entry = await get<SealedEntry>(service, openVault().entries);
    if (!entry) {
      return null;
    }
    if (presence || entry.presence !== null) {
      if (!confirmPresence) {
        return null;
      }
      await confirmPresence(presence ?? { promptTitle: entry.presence ?? "" });
    }
    return unseal(service, entry);
  },
  set: (service, credentials, presence) =>
    inOrder(async () => {
      if (presence && !confirmPresence) {
        throw new Error("Nothing here can check who is present");
      }
      const { entries, key } = openVault();
      const nonce = crypto.getRandomValues(new Uint8Array(12));
      const text = new TextEncoder().encode(JSON.stringify(credentials));
      const content = await crypto.subtle.encrypt(algorithm(service, nonce), await key, text);
      const entry: SealedEntry = { nonce, content, presence: presence?.promptTitle ?? null };
      await set(service, entry, entries);
    }),
  reset: (service) =>
    inOrder(async () => {
      const { entries } = openVault();
      const entry = await get<SealedEntry>(service, entries);
      await del(service, entries);
      return entry !== undefined;
    }),
};

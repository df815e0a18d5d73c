import type { Cookie, CookieJar } from "src/platform/cookies/types";
import type { Credentials, SecureStore } from "src/platform/secureStore/types";
import type { KeyValueStore } from "src/platform/storage/types";

/** What a phone keeps between two starts of the app. */
export const device = {
  cookies: new Map<string, Cookie>(),
  secrets: new Map<string, Credentials>(),
  texts: new Map<string, string>(),
  wipe(): void {
    device.cookies.clear();
    device.secrets.clear();
    device.texts.clear();
  },
};

const cookies: CookieJar = {
  reaches: () => true,
  set: async (_url, cookie) => void device.cookies.set(cookie.name, cookie),
  get: async () => Object.fromEntries(device.cookies),
  clearAll: async () => device.cookies.clear(),
};

const secureStore: SecureStore = {
  checksPresence: true,
  get: async (service) => device.secrets.get(service) ?? null,
  set: async (service, credentials) => void device.secrets.set(service, credentials),
  reset: async (service) => device.secrets.delete(service),
};

const storage: KeyValueStore = {
  getItem: async (key) => device.texts.get(key) ?? null,
  setItem: async (key, value) => void device.texts.set(key, value),
  removeItem: async (key) => void device.texts.delete(key),
  getAllKeys: async () => [...device.texts.keys()],
  multiRemove: async (keys) => {
    for (const key of keys) {
      device.texts.delete(key);
    }
  },
};

export const cookieModule = { cookies };
export const secureStoreModule = { secureStore };
export const storageModule = { storage };

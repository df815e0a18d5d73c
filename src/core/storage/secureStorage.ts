import { secureStore } from "src/platform/secureStore";
import { storage } from "src/platform/storage";
import { LoginAppError, LoginErrorCode } from "../errors/errors";
import { ErrorTracker } from "../errors/errorTracker";
import { _ } from "../i18n/i18n";
import { reported } from "./storage";

/** Milliseconds. There are phones whose key store never answers; the app must start all the same. */
const PATIENCE = 10_000;

async function inTime<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error("The secure store does not answer")), PATIENCE);
  });
  try {
    return await Promise.race([answer, limit]);
  } finally {
    clearTimeout(timer);
  }
}

/** Earlier versions kept tokens as plain texts, some of them as JSON. What is still there moves to the secure store. */
async function takeLegacy(key: string): Promise<string | null> {
  const stored = await storage.getItem(key);
  const value = stored?.startsWith('"') ? String(JSON.parse(stored)) : stored;
  if (value) {
    await SecureStorage.storeSensitiveData(key, value);
  }
  return value;
}

/** Texts that must not lie on the device in the clear. */
export const SecureStorage = {
  /** Answers whether the text is stored. */
  async storeSensitiveData(key: string, value: string): Promise<boolean> {
    const isStored = await reported(async () => {
      await inTime(secureStore.set(key, { username: key, password: value }));
      await storage.removeItem(key);
      return true;
    });
    return isStored ?? false;
  },

  getSensitiveData: (key: string): Promise<string | null> =>
    reported(async () => {
      const entry = await inTime(secureStore.get(key));
      return entry?.password || takeLegacy(key);
    }),

  /**
   * Answers whether there was an entry, null when it could not be removed. The entry goes also when the plain copy of an
   * earlier version can't be removed.
   */
  async resetSensitiveData(key: string): Promise<boolean | null> {
    await reported(() => storage.removeItem(key));
    return reported(() => inTime(secureStore.reset(key)));
  },
};

const CANCELLED_CODE = "10";

/** Rejections read "code: 10, msg: …". */
function isCancelled(error: unknown): boolean {
  const [code = ""] = (error instanceof Error ? error.message : "").split(",");
  return code.split(" ")[1] === CANCELLED_CODE;
}

const presence = () => ({ promptTitle: _("Authenticate to login") });

/** Passwords of remembered accounts, readable only after the device has checked who is there. */
export const CredentialsStorage = {
  /** A browser remembers nothing but the account's name. */
  isAvailable: (): boolean => secureStore.checksPresence,

  async storeCredentials(service: string, password: string): Promise<void> {
    try {
      await secureStore.set(service, { username: service, password }, presence());
    } catch {
      // Remembering is a convenience that people may refuse; the login itself has succeeded.
    }
  },

  /** Rejects only when the person dismisses the device's prompt. */
  async getCredentials(service: string): Promise<{ password: string } | null> {
    try {
      const entry = await secureStore.get(service, presence());
      return entry && { password: entry.password };
    } catch (error) {
      if (isCancelled(error)) {
        throw new LoginAppError(LoginErrorCode.CANCELED);
      }
      return null;
    }
  },

  async removeCredentials(service: string): Promise<void> {
    try {
      await secureStore.reset(service);
    } catch (error) {
      ErrorTracker.captureException(error);
    }
  },
};

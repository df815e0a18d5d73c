import { overlaySettings, type RemoteSettings } from "../config/overlay";
import { ErrorTracker } from "../errors/errorTracker";
import { SecureStorageKeys, StorageKeys } from "./keys";
import { SecureStorage } from "./secureStorage";
import { Storage } from "./storage";

/** Takes the credentials out, which must not lie on the device in the clear. */
function splitCredentials({ KORDA_API, SEARCH_INSTANCE, ...others }: RemoteSettings) {
  const { basicAuthorization, ...backend } = KORDA_API ?? {};
  const { elasticSearchCredentials, ...search } = SEARCH_INSTANCE ?? {};
  const plain: RemoteSettings = {
    ...others,
    ...(KORDA_API && { KORDA_API: backend }),
    ...(SEARCH_INSTANCE && { SEARCH_INSTANCE: search }),
  };
  const secret: RemoteSettings = {
    ...(basicAuthorization !== undefined && { KORDA_API: { basicAuthorization } }),
    ...(elasticSearchCredentials !== undefined && { SEARCH_INSTANCE: { elasticSearchCredentials } }),
  };
  return { plain, secret };
}

async function storeSettings(settings: RemoteSettings): Promise<void> {
  const { plain, secret } = splitCredentials(settings);
  await Promise.all([
    Storage.storeData(StorageKeys.SETTINGS, plain),
    Object.keys(secret).length > 0
      ? SecureStorage.storeSensitiveData(SecureStorageKeys.REMOTE_CREDENTIALS, JSON.stringify(secret))
      : SecureStorage.resetSensitiveData(SecureStorageKeys.REMOTE_CREDENTIALS),
  ]);
}

function parseSecret(text: string | null): RemoteSettings {
  try {
    return text ? JSON.parse(text) : {};
  } catch (error) {
    ErrorTracker.captureException(error);
    return {};
  }
}

/**
 * Lays the remote settings over the configuration and keeps a copy of them. Without any, the copy of an earlier run
 * is used.
 */
export async function applyRemoteSettings(settings?: RemoteSettings | null): Promise<void> {
  if (settings) {
    overlaySettings(settings);
    await storeSettings(settings);
    return;
  }
  const [plain, secret] = await Promise.all([
    Storage.getData<RemoteSettings>(StorageKeys.SETTINGS),
    SecureStorage.getSensitiveData(SecureStorageKeys.REMOTE_CREDENTIALS),
  ]);
  if (plain) {
    overlaySettings(plain);
    overlaySettings(parseSecret(secret));
  }
}

export { Cookies } from "./cookies";
export * from "./keys";
export { applyRemoteSettings } from "./remoteSettings";
export { CredentialsStorage, SecureStorage } from "./secureStorage";
export { Storage } from "./storage";
export { useLoadArrayFromStorage } from "./useLoadArrayFromStorage";

export { type CookieOptions, Cookies } from "./cookies";
export * from "./keys";
export { CredentialsStorage, SecureStorage } from "./secureStorage";
export { Storage } from "./storage";
export { useLoadArrayFromStorage } from "./useLoadArrayFromStorage";

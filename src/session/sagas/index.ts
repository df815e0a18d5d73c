export { unlinkIdentityProvider } from "../operations";
export { onSessionError, onSessionUpdate } from "./callbacks";
export { getCaptchaIfRequired } from "./captcha";
export { retrySagaOnTolvikError } from "./challenge";
export { refreshAccessToken, refreshTokenDetached } from "./refreshAccessToken";
export { readStoredTokensAhead, resetSessionDataInSecureStore } from "./storedTokens";
export * from "./workers";

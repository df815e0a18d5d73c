export { unlinkIdentityProvider } from "../operations";
export { forgetTokensOf } from "../storedTokens";
export { onSessionError, onSessionUpdate } from "./callbacks";
export { getCaptchaIfRequired } from "./captcha";
export { retrySagaOnTolvikError } from "./challenge";
export {
  giveWayToOtherTabs,
  refreshAccessToken,
  refreshTokenDetached,
  replaceRefusedToken,
} from "./refreshAccessToken";
export * from "./workers";

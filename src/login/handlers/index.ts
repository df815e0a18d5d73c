import type { AuthHandler } from "./AuthHandler";
import { emailAuthHandler, phoneAuthHandler } from "./CredentialsAuthHandler";
import { localSavedAccountAuthHandler } from "./LocalSavedAccountAuthHandler";
import { appleAuthHandler, facebookAuthHandler, googleAuthHandler, huaweiAuthHandler } from "./providers";

/** One for each method; the first that answers an action's method takes it. */
export const AuthHandlers: readonly AuthHandler[] = [
  emailAuthHandler,
  phoneAuthHandler,
  appleAuthHandler,
  googleAuthHandler,
  facebookAuthHandler,
  huaweiAuthHandler,
  localSavedAccountAuthHandler,
];

import { askForConsent, type ProviderAddresses, redeemConsent } from "../webSignIn";
import type { FacebookLoginService } from "./types.ts";

export type * from "./types.ts";

export function createFacebookLogin(provider: ProviderAddresses): FacebookLoginService {
  let currentToken: string | null = null;
  return {
    async logIn(permissions) {
      currentToken = null;
      try {
        const consent = await askForConsent(provider, permissions);
        if (!consent) {
          return { isCancelled: true };
        }
        currentToken = (await redeemConsent(provider, consent)).accessToken;
        return { isCancelled: false };
      } catch (error) {
        return { isCancelled: false, error };
      }
    },
    getCurrentAccessToken: () => (currentToken ? { accessToken: currentToken } : null),
    logOut() {
      currentToken = null;
    },
  };
}

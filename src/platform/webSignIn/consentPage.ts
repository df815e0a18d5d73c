import { providerWindow } from "./providerWindow.ts";
import type { ConsentPage } from "./types.ts";

const redirectURL = () => `${location.origin}/loginCallback`;

export const consentPage: ConsentPage = {
  redirectURL,
  iosURL: null,
  open: async (address) =>
    providerWindow?.show(address, (reached) => reached.startsWith(redirectURL())) ?? null,
  async hash(text) {
    const bytes = await crypto.subtle.digest("SHA-256", new TextEncoder().encode(text));
    return btoa(String.fromCharCode(...new Uint8Array(bytes)));
  },
};

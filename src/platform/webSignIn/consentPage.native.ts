import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync } from "expo-crypto";
import { openAuthSessionAsync } from "expo-web-browser";
import { system } from "../system";
import type { ConsentPage } from "./types.ts";

/** Links with the app's own identifier as their scheme open the app. */
const redirectURL = () => `${system.bundleId}:/loginCallback`;

export const consentPage: ConsentPage = {
  redirectURL,
  async open(address) {
    const result = await openAuthSessionAsync(address, redirectURL());
    return result.type === "success" ? result.url : null;
  },
  hash: (text) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text, { encoding: CryptoEncoding.BASE64 }),
};

import { v4 as createID } from "uuid";
import { DeviceError } from "../deviceError.ts";
import { httpFetch } from "../http";
import { consentPage } from "./consentPage";
import type { Consent, Proof, ProviderAddresses, ProviderTokens } from "./types.ts";

export { providerWindow } from "./providerWindow";
export type { Proof, ProviderAddresses, ProviderTokens } from "./types.ts";

const SECOND = 1000;

const toURLSafe = (base64: string) => base64.replaceAll("+", "-").replaceAll("/", "_").replace(/=+$/, "");

export async function createProof(): Promise<Proof> {
  const verifier = createID() + createID();
  return { state: createID(), verifier, challenge: toURLSafe(await consentPage.hash(verifier)) };
}

/** Opens the provider's page. Null when the person refuses or leaves; a `DeviceError` carries the provider's own code. */
export async function askForConsent(
  { clientID, authorizationURL, getLanguage }: Omit<ProviderAddresses, "tokenURL">,
  scopes: readonly string[],
): Promise<Consent | null> {
  const { state, verifier, challenge } = await createProof();
  const query = new URLSearchParams({
    client_id: clientID,
    redirect_uri: consentPage.redirectURL(),
    response_type: "code",
    scope: scopes.join(" "),
    ui_locales: getLanguage(),
    state,
    code_challenge: challenge,
    code_challenge_method: "S256",
  });
  const end = await consentPage.open(`${authorizationURL}?${query}`);
  if (end === null) {
    return null;
  }
  const answer = new URLSearchParams(end.split(/[?#]/)[1]);
  const [code, error] = [answer.get("code"), answer.get("error")];
  if (error === "access_denied") {
    return null;
  }
  if (!code || answer.get("state") !== state) {
    throw new DeviceError(error ?? "invalid_answer");
  }
  return { code, verifier };
}

export async function redeemConsent(
  { clientID, tokenURL }: Pick<ProviderAddresses, "clientID" | "tokenURL">,
  { code, verifier }: Consent,
): Promise<ProviderTokens> {
  const response = await httpFetch(tokenURL, {
    method: "POST",
    headers: { "Content-Type": "application/x-www-form-urlencoded" },
    body: new URLSearchParams({
      grant_type: "authorization_code",
      client_id: clientID,
      redirect_uri: consentPage.redirectURL(),
      code,
      code_verifier: verifier,
    }).toString(),
    credentials: "omit",
  });
  if (!response.ok) {
    throw new DeviceError(response.status, `The sign-in provider gave no token: ${response.status}`);
  }
  const { access_token, expires_in } = await response.json();
  return { accessToken: access_token || null, expiresAt: Date.now() + Number(expires_in) * SECOND };
}

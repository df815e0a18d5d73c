/** Where a sign-in provider asks people for their consent, and where the app redeems it. */
export interface ProviderAddresses {
  clientID: string;
  authorizationURL: string;
  tokenURL: string;
  /** What the provider's page should speak. */
  getLanguage(): string;
}

export interface Consent {
  code: string;
  /** Proves to the provider that the app that redeems the code is the one that asked for it. */
  verifier: string;
}

export interface ProviderTokens {
  accessToken: string | null;
  /** Milliseconds since 1970. */
  expiresAt: number;
}

/** What differs between a browser and a phone. */
export interface ConsentPage {
  redirectURL(): string;
  /** Answers the address that the page ends on; null when the person leaves it. */
  open(address: string): Promise<string | null>;
  /** SHA-256 in base64. */
  hash(text: string): Promise<string>;
}

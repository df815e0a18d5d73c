/** Where a sign-in provider asks people for their consent, and where the app redeems it. */
export interface ProviderAddresses {
  clientID: string;
  authorizationURL: string;
  tokenURL: string;
  /** Where the provider's page ends, if not on the site's page for that. */
  redirectURL?: string;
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

/** A browser's window of its own, as providers forbid other pages to frame theirs. */
export interface ProviderWindow {
  /** Opens it empty, within the press: later on, browsers block new windows. */
  prepare(): void;
  /** Closes it when nothing was to be shown in it. */
  dismiss(): void;
  /** Shows a page until it has led to an end. Answers that address; null when the person leaves before. */
  show(address: string, isEnd: (address: string) => boolean): Promise<string | null>;
}

/** What the identity server, or a provider, gets to know of a request for a login, and what has to match its answer. */
export interface Proof {
  state: string;
  /** Proves that the app that redeems the code is the one that asked for it. */
  verifier: string;
  /** The verifier's hash. */
  challenge: string;
}

/** What differs between a browser and a phone. */
export interface ConsentPage {
  /** The site's page on which a provider's page ends. */
  redirectURL(): string;
  /** The app's own address for the same on iPhones; null elsewhere. */
  iosURL: string | null;
  /** Answers the address that the page ends on; null when the person leaves it. */
  open(address: string): Promise<string | null>;
  /** SHA-256 in base64. */
  hash(text: string): Promise<string>;
}

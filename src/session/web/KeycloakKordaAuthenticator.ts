import { clock, ErrorTracker } from "src/core";
import { refreshGrant } from "../client";
import { isUsableJWT } from "../tokens";
import type { KeycloakConfig } from "../types";

interface Tokens {
  accessToken: string;
  idToken: string;
  refreshToken: string;
}

/** It serves pages of the site, which run in a browser. */
declare const window: { location: { href: string; pathname: string; replace(address: string): void } };

const LANGUAGES: readonly string[] = ["en", "ar"];
const NO_TOKENS: Tokens = { accessToken: "", idToken: "", refreshToken: "" };

/** Shares the session of the marketplace's site with another web page in the same browser. */
export class KeycloakKordaAuthenticator {
  readonly #config: KeycloakConfig;
  readonly _kordaDomainUrl: string;
  #tokens = NO_TOKENS;

  constructor(url: string, realm: string, clientID: string, kordaDomainUrl: string) {
    this.#config = { url, realm, clientID, timeout: 10_000, clock: clock() };
    this._kordaDomainUrl = kordaDomainUrl;
  }

  get accessToken(): string {
    return this.#tokens.accessToken;
  }

  get idToken(): string {
    return this.#tokens.idToken;
  }

  get refreshToken(): string {
    return this.#tokens.refreshToken;
  }

  /** Answers whether the browser has a session. */
  async init(): Promise<boolean> {
    const response = await this.requestKordaKeycloakSession({ method: "GET" });
    if (response.status !== 200) {
      return false;
    }
    const { accessToken, idToken, refreshToken } = (await response.json()) as Partial<Tokens>;
    this.#tokens = {
      accessToken: accessToken ?? "",
      idToken: idToken ?? "",
      refreshToken: refreshToken ?? "",
    };
    if (!accessToken || !idToken) {
      await this.refresh(this.refreshToken);
    }
    return Object.values(this.#tokens).every(Boolean);
  }

  async refresh(refreshToken: string): Promise<void> {
    if (!isUsableJWT(this.#config.clock, refreshToken)) {
      return;
    }
    const renewed = await refreshGrant(this.#config, refreshToken);
    const tokens = {
      accessToken: renewed.accessToken,
      idToken: renewed.idToken,
      refreshToken: renewed.refreshToken,
    };
    await this.postKordaKeycloakSession(tokens);
    this.#tokens = tokens;
  }

  async login(): Promise<void> {
    const { href, pathname } = window.location;
    const language = pathname.split("/")[1] ?? "";
    const prefix = LANGUAGES.includes(language) ? `/${language}` : "";
    window.location.replace(`${this._kordaDomainUrl}${prefix}/account?externalRedirectPath=${href}`);
  }

  async logout(): Promise<void> {
    this.#tokens = NO_TOKENS;
    this.deleteKordaKeycloakSession().catch((error) => ErrorTracker.captureException(error));
  }

  async requestKordaKeycloakSession(options: RequestInit): Promise<Response> {
    try {
      return await fetch(`${this._kordaDomainUrl}/api/keycloak/session`, {
        headers: { "Content-Type": "application/json" },
        mode: "cors",
        credentials: "include",
        ...options,
      });
    } catch (cause) {
      throw new Error(`Request to ${this._kordaDomainUrl} failed: ${cause}`, { cause });
    }
  }

  postKordaKeycloakSession(tokens: Tokens): Promise<Response> {
    return this.requestKordaKeycloakSession({ method: "POST", body: JSON.stringify(tokens) });
  }

  async deleteKordaKeycloakSession(): Promise<void> {
    await this.requestKordaKeycloakSession({ method: "DELETE" });
  }
}

import { createHash, randomUUID } from "node:crypto";
import type { User } from "../store/index.ts";
import { grantByProvider } from "./grants.ts";
import type { ProviderAccount } from "./providers.ts";
import { refuseGrant } from "./refusal.ts";
import type { IdentityServer } from "./server.ts";
import type { Tokens } from "./sessions.ts";

type Person = { user: User } | { account: ProviderAccount };

/** What the app wants of a login, and how it will prove that the login's code is its own. */
export interface WebLoginRequest {
  redirectURI: string;
  state?: string;
  scope?: string;
  /** SHA-256 of the verifier that has to come with the code. */
  codeChallenge?: string;
}

interface AuthorizationCode {
  person: Person;
  sessionID: string;
  request: WebLoginRequest;
  expiresAt: number;
}

const CODE_LIFE = 60 * 1000;

/** Where the login page leads with its answer. */
export const answerApp = ({ redirectURI, state }: WebLoginRequest, answer: Record<string, string>): string =>
  `${redirectURI}#${new URLSearchParams({ ...(state ? { state } : {}), ...answer })}`;

/** Logins in a web view: their way to a provider and back, and the codes that they end with. */
export class WebLogins {
  readonly #server: IdentityServer;
  readonly #codes = new Map<string, AuthorizationCode>();
  /** Logins that are at a provider's page. */
  readonly #pending = new Map<string, WebLoginRequest>();

  constructor(server: IdentityServer) {
    this.#server = server;
  }

  /** Answers the state that the provider sends back. */
  begin(request: WebLoginRequest): string {
    const state = randomUUID();
    this.#pending.set(state, request);
    return state;
  }

  /** Answers what the app asked for, once. */
  end(state: string): WebLoginRequest | undefined {
    const request = this.#pending.get(state);
    this.#pending.delete(state);
    return request;
  }

  /** The address that hands the code to the app. */
  complete(person: Person, request: WebLoginRequest): string {
    const code = randomUUID();
    const sessionID = randomUUID();
    this.#codes.set(code, { person, sessionID, request, expiresAt: Date.now() + CODE_LIFE });
    return answerApp(request, { session_state: sessionID, code });
  }

  redeem(code: string, redirectURI: string, verifier = ""): Tokens {
    const found = this.#codes.get(code);
    this.#codes.delete(code);
    if (found?.request.redirectURI !== redirectURI || Date.now() > found.expiresAt) {
      throw refuseGrant(this.#server.switches, "Code not valid");
    }
    const { person, sessionID: id, request } = found;
    const { scope, codeChallenge } = request;
    if (codeChallenge && codeChallenge !== createHash("sha256").update(verifier).digest("base64url")) {
      throw refuseGrant(this.#server.switches, "PKCE verification failed: Code mismatch", { status: 400 });
    }
    return "user" in person
      ? this.#server.sessions.open(person.user, { isPasswordless: true, id, scope })
      : grantByProvider(this.#server, person.account, { id, scope });
  }
}

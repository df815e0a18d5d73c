import { randomUUID } from "node:crypto";
import type { User } from "../store/index.ts";
import { grantByProvider } from "./grants.ts";
import type { ProviderAccount } from "./providers.ts";
import { Refusal } from "./refusal.ts";
import type { IdentityServer } from "./server.ts";
import type { Tokens } from "./sessions.ts";

type Person = { user: User } | { account: ProviderAccount };

interface AuthorizationCode {
  person: Person;
  sessionID: string;
  redirectURI: string;
  expiresAt: number;
}

const CODE_LIFE = 60 * 1000;

/** Logins in a web view: their way to a provider and back, and the codes that they end with. */
export class WebLogins {
  readonly #server: IdentityServer;
  readonly #codes = new Map<string, AuthorizationCode>();
  /** Where a login that is at a provider's page will return to. */
  readonly #pending = new Map<string, string>();

  constructor(server: IdentityServer) {
    this.#server = server;
  }

  /** Answers the state that the provider sends back. */
  begin(redirectURI: string): string {
    const state = randomUUID();
    this.#pending.set(state, redirectURI);
    return state;
  }

  /** Answers the redirect address, once. */
  end(state: string): string | undefined {
    const redirectURI = this.#pending.get(state);
    this.#pending.delete(state);
    return redirectURI;
  }

  /** The address that hands the code to the app. */
  complete(person: Person, redirectURI: string): string {
    const code = randomUUID();
    const sessionID = randomUUID();
    this.#codes.set(code, { person, sessionID, redirectURI, expiresAt: Date.now() + CODE_LIFE });
    return `${redirectURI}#${new URLSearchParams({ code, session_state: sessionID })}`;
  }

  redeem(code: string, redirectURI: string): Tokens {
    const found = this.#codes.get(code);
    this.#codes.delete(code);
    if (found?.redirectURI !== redirectURI || Date.now() > found.expiresAt) {
      throw new Refusal(401, "invalid_grant", "The code is not valid.");
    }
    const { person, sessionID } = found;
    return "user" in person
      ? this.#server.sessions.open(person.user, { isPasswordless: true, id: sessionID })
      : grantByProvider(this.#server, person.account, sessionID);
  }
}

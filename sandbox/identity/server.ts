import { randomUUID } from "node:crypto";
import type { Context } from "hono";
import { isRecord } from "../isRecord.ts";
import { createAccount, type IdentityProvider, type User } from "../store/index.ts";
import { Codes } from "./codes.ts";
import { Providers } from "./providers.ts";
import { invalidRequest, Refusal } from "./refusal.ts";
import { Sessions } from "./sessions.ts";
import type { IdentityOptions } from "./types.ts";

/** What the endpoints share. */
export interface IdentityServer extends IdentityOptions {
  sessions: Sessions;
  codes: Codes;
  providers: Providers;
}

export const createServer = (options: IdentityOptions): IdentityServer => ({
  ...options,
  sessions: new Sessions(options.store, options.switches),
  codes: new Codes(options.switches),
  providers: new Providers(options.store),
});

const NAME_OF_NEW_ACCOUNTS = "Kivo User";

export function createUser({ store }: IdentityServer, known: Partial<User>): User {
  const account = {
    externalID: randomUUID(),
    name: NAME_OF_NEW_ACCOUNTS,
    createdAt: new Date().toISOString(),
  };
  return store.users.create(createAccount({ ...account, ...known }));
}

export type Fields = Record<string, unknown>;

/** The JSON body; none at all counts as an empty one. */
export async function readBody(context: Context): Promise<Fields> {
  const text = await context.req.text();
  try {
    const body: unknown = text === "" ? {} : JSON.parse(text);
    if (isRecord(body)) {
      return body;
    }
  } catch {
    // Answered below, like any other body that is no record.
  }
  throw invalidRequest("The body must be a JSON record.");
}

export const textOf = (value: unknown): string | undefined =>
  typeof value === "string" && value !== "" ? value : undefined;

export interface SignedIn {
  user: User;
  session: { id: string; isPasswordless: boolean; isOpenID: boolean };
}

export function findSignedIn({ sessions, store }: IdentityServer, context: Context): SignedIn | null {
  const [scheme, token] = (context.req.header("authorization") ?? "").split(" ");
  const session = scheme === "Bearer" ? sessions.read(token) : null;
  const user = session && store.users.get(session.userExternalID);
  return user ? { user, session } : null;
}

export function requireSignedIn(server: IdentityServer, context: Context): SignedIn {
  const signedIn = findSignedIn(server, context);
  if (!signedIn) {
    throw new Refusal(401, "invalid_token", "The access token is missing or has expired.");
  }
  return signedIn;
}

const PROVIDERS: Record<string, IdentityProvider | undefined> = {
  google: "google",
  facebook: "facebook",
  apple: "apple",
  "huawei-id": "huawei",
};

/** Requests say "huawei-id", accounts "huawei". */
export const findProvider = (name: unknown): IdentityProvider | undefined => PROVIDERS[String(name)];

export function parseProvider(name: unknown): IdentityProvider {
  const provider = findProvider(name);
  if (!provider) {
    throw invalidRequest("Unknown identity provider.");
  }
  return provider;
}

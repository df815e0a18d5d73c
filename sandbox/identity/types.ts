import type { Hono } from "hono";
import type { Store } from "../store/index.ts";
import type { Switches } from "../switches/index.ts";

/** Who a request comes from. */
export interface SandboxSession {
  userExternalID: string;
}

export interface Identity {
  /** The signed-in user of a request, by its session cookies; null without a valid, unexpired access token. */
  readSession(cookieHeader: string | undefined): SandboxSession | null;
  /** The same by a bare access token, as the chat service and bearer headers bring it. */
  readAccessToken(token: string | undefined): SandboxSession | null;
  /** Whose login both tokens prove, and until when, in milliseconds. Unlike the others it reads expired tokens too. */
  readTokenPair(accessToken: string, idToken: string): (SandboxSession & { expiresAt: number }) | null;
  /** Who is signed in to Firebase, by the token that it gave out. */
  readFirebaseToken(token: string): SandboxSession | null;
  /** Every path of the identity server, with the switches that tests set. */
  routes: Hono;
}

export interface IdentityOptions {
  /** The address of page and services, without a slash at its end. */
  origin: string;
  store: Store;
  switches: Switches;
}

/*
 * Decides who may open or prolong a chat session. The client's tenant and version are checked
 * apart from its tokens, which have to be a valid pair, not yet expired, of a user who is not
 * suspended.
 */
import type { Sandbox } from "../sandbox.ts";
import { isSuspended } from "./documents.ts";
import { check, type Fields, Refusal } from "./refusal.ts";

export const TENANT = "ridezuzad";
const VERSION = "0.0.32";

export interface Login {
  userXID: string;
  expiresAt: number;
}

export const sessionExpired = () => new Refusal("unauthorized", "Session expired");

export const checkClient = ({ tenant, v }: Fields) =>
  check(tenant === TENANT && v === VERSION, "Unknown tenant or version");

export function readLogin({ identity, store }: Sandbox, { accessToken, idToken }: Fields): Login {
  const login = identity.readTokenPair(String(accessToken), String(idToken));
  if (!login) {
    throw new Refusal("unauthorized", "Invalid token");
  }
  // A token that expires at this very millisecond is already refused, so a login leaves here with
  // time remaining.
  if (login.expiresAt <= Date.now()) {
    throw sessionExpired();
  }
  // Not "unauthorized": new tokens would not help.
  check(!isSuspended(store, login.userExternalID), "The user may not chat");
  return { userXID: login.userExternalID, expiresAt: login.expiresAt };
}

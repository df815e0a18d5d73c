import type { Context } from "hono";
import type { Ad, User } from "../store/index.ts";
import type { Desk } from "./desk.ts";
import { existing, Refusal } from "./refusal.ts";

/** Who asks, where an address is open to strangers too. */
export function signedInUser(desk: Desk, context: Context): User | undefined {
  const session = desk.sandbox.identity.readSession(context.req.header("cookie"));
  return session ? desk.store.users.get(session.userExternalID) : undefined;
}

/** The signed-in user of the request; 401 without a valid session, 403 for a closed account. */
export function requireUser(desk: Desk, context: Context): User {
  const user = signedInUser(desk, context);
  if (!user) {
    throw new Refusal(401, "Please log in");
  }
  if (user.disabled) {
    throw new Refusal(403, "This account was deactivated");
  }
  return user;
}

/** The signed-in user, who must be the one that the path names. */
export function requireOwner(desk: Desk, context: Context, named = context.req.param("user")): User {
  const user = requireUser(desk, context);
  if (user.externalID !== named) {
    throw new Refusal(403, "This belongs to another user");
  }
  return user;
}

/** The owner of an ad, its agent, or an admin of its agency. */
export function mayEdit(desk: Desk, user: User, ad: Ad): boolean {
  const agent = ad.agentExternalID === null ? undefined : desk.store.agents.get(ad.agentExternalID);
  return (
    ad.userExternalID === user.externalID ||
    agent?.userExternalID === user.externalID ||
    (ad.agencyExternalID !== null && desk.isAgencyAdmin(user, ad.agencyExternalID))
  );
}

export function requireOwnAd(
  desk: Desk,
  context: Context,
  externalID = context.req.param("ad"),
): { ad: Ad; user: User } {
  const user = requireUser(desk, context);
  const ad = existing(desk.store.ads.get(externalID ?? ""), "The ad");
  if (!mayEdit(desk, user, ad)) {
    throw new Refusal(403, "This ad belongs to another user");
  }
  return { ad, user };
}

/** Everybody in an agency may see the figures of all its ads, and spend their own credits on them. */
export const worksOn = (desk: Desk, user: User, ad: Ad): boolean =>
  mayEdit(desk, user, ad) ||
  desk.store.agents.find(
    ({ userExternalID, agencyExternalID }) =>
      userExternalID === user.externalID && agencyExternalID === ad.agencyExternalID,
  ) !== undefined;

export function requireColleaguesAd(desk: Desk, context: Context): { ad: Ad; user: User } {
  const user = requireUser(desk, context);
  const ad = desk.store.ads.get(context.req.param("ad") ?? "");
  return ad && worksOn(desk, user, ad) ? { ad, user } : requireOwnAd(desk, context);
}

const CREDENTIALS = `Basic ${btoa("sandbox:sandbox")}`;

/** The calls that the app itself is trusted with, whoever uses it. */
export function requireApp(context: Context): void {
  if (context.req.header("authorization") !== CREDENTIALS) {
    throw new Refusal(401, "Wrong credentials");
  }
}

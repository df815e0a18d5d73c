/*
 * Connects to the sandbox once, when first imported, and shares its store and sign-in functions
 * with the tests. The helpers turn a person's name into the IDs and records that requests need.
 */
import { connectToSandbox } from "../../testing/sandbox";

const marketplace = await connectToSandbox();
export const { sandbox, userOf, load, signIn } = marketplace;
export const { store } = sandbox;

export const SELLER = "Rana Khoury";
export const BUYER = "Karim Haddad";
export const OWNER = "Samer Karam";
export const QUOTA_OWNER = "Georges Chahine";
export const NOBODY = null;

export const idOf = (name: string) => userOf(name).externalID;
export const ofUser = (name: string) => ({ userExternalID: idOf(name) });

/**
 * Throws on null and undefined only; 0 and "" are returned as they are.
 */
export function found<Value>(value: Value | undefined | null): Value {
  if (value === undefined || value === null) {
    throw new Error("The sandbox's data lack what this test needs");
  }
  return value;
}

/**
 * Returns the first match in the store, so the answer can change once a test alters an ad's state.
 */
export const adOf = (name: string, state = "active") =>
  found(store.ads.find((ad) => ad.userExternalID === idOf(name) && ad.state === state));
export const agentOf = (name: string) =>
  found(store.agents.find((agent) => agent.userExternalID === idOf(name)));

export const ofAgency = (name: string) => ({ agencyExternalID: agentOf(name).agencyExternalID });

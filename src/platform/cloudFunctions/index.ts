import { httpFetch, withTimeoutSignal } from "../http";
import { serviceAddresses } from "../serviceAddresses";
import type { CloudFunctions } from "./types.ts";

export type * from "./types.ts";

const TIME_LIMIT = 70_000;

/** Calls functions in the protocol of Firebase's callable functions. */
export const cloudFunctions: CloudFunctions = {
  async call({ region, name, data, idToken, messagingToken }) {
    if (!serviceAddresses.cloudFunctions) {
      return undefined;
    }
    const address = serviceAddresses.cloudFunctions.replace("{region}", region);
    return withTimeoutSignal(TIME_LIMIT, async (signal) => {
      const response = await httpFetch(`${address}/${name}`, {
        method: "POST",
        headers: {
          "Content-Type": "application/json",
          ...(idToken ? { Authorization: `Bearer ${idToken}` } : {}),
          ...(messagingToken ? { "Firebase-Instance-ID-Token": messagingToken } : {}),
        },
        body: JSON.stringify({ data }),
        credentials: "omit",
        signal,
      });
      const answer = (await response.json()) as { result?: unknown; error?: { message?: string } };
      if (!response.ok || answer.error) {
        throw new Error(`The function ${name} failed: ${answer.error?.message ?? response.status}`);
      }
      return answer.result;
    });
  },
};

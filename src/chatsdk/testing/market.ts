import { startSandbox } from "sandbox/server";
import { findPerson, grantTokens } from "sandbox/testing";
import { onTestFinished, vi } from "vitest";

/** A sandbox with a buyer, a seller of six ads, and for each of them a client module of its own. */
export async function openChat() {
  const sandbox = await startSandbox();
  onTestFinished(() => sandbox.close());
  const join = async (person: "buyer" | "emailOnly") => {
    const user = findPerson(sandbox, person);
    const tokens = [await grantTokens(sandbox, user), await grantTokens(sandbox, user)];
    vi.resetModules();
    const { createClient } = await import("./client");
    async function start(config?: Parameters<typeof createClient>[2]) {
      const client = createClient(sandbox.origin, tokens, config);
      onTestFinished(client.close);
      await client.run(client.effects.setSubscriptionMode({ mode: "full" }));
      await client.connect();
      return { ...client, xid: user.externalID };
    }
    return { xid: user.externalID, start };
  };
  const buyer = await join("buyer");
  const seller = await join("emailOnly");
  const ads = sandbox.store.ads
    .filter(({ state, agencyExternalID }) => state === "active" && !agencyExternalID)
    .slice(0, 6);
  for (const { externalID } of ads) {
    sandbox.store.ads.update(externalID, { userExternalID: seller.xid });
  }
  const adXIDs = ads.map(({ externalID }) => externalID);
  return { sandbox, chat: sandbox.chat, buyer, seller, adXIDs, adXID: adXIDs[0] ?? "" };
}

export type Market = Awaited<ReturnType<typeof openChat>>;
export type Chatter = Awaited<ReturnType<Market["buyer"]["start"]>>;

import type { Ad, Store } from "../store/index.ts";

/** Who answers for an ad and, where that is an agent, who else owns it: its poster, or the head of its agency. */
export function sellersOf(
  { agents, users }: Store,
  ad: Ad,
): [seller: string] | [seller: string, owner: string] {
  const agent = agents.get(ad.agentExternalID ?? "");
  if (!agent) {
    return [ad.userExternalID];
  }
  const head = agents.find(
    ({ agencyExternalID, userExternalID }) =>
      agencyExternalID === agent.agencyExternalID &&
      Boolean(users.get(userExternalID)?.realmRoles.includes("pro-owner-agent")),
  );
  const owner = [ad.userExternalID, head?.userExternalID].find(
    (user) => user && user !== agent.userExternalID,
  );
  return owner ? [agent.userExternalID, owner] : [agent.userExternalID];
}

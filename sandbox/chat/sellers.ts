import type { Ad, Store } from "../store/index.ts";

/** Who answers for an ad, and then who else owns it: its poster and the head of its agency. */
export function sellersOf({ agents }: Store, ad: Ad): [seller: string, ...owners: string[]] {
  const seller = agents.get(ad.agentExternalID ?? "")?.userExternalID ?? ad.userExternalID;
  const head = agents.find(
    ({ agencyExternalID, roles }) => agencyExternalID === ad.agencyExternalID && roles.includes("Owner"),
  );
  const owners = new Set([ad.userExternalID, head?.userExternalID ?? seller]);
  owners.delete(seller);
  return [seller, ...owners];
}

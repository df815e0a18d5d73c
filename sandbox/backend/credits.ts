import { CREDIT_COSTS, type CreditCost } from "../store/creditCosts.ts";
import type { Ad, Agency, Agent, CreditUse } from "../store/index.ts";
import type { Desk } from "./desk.ts";
import { productOf } from "./documents/ads.ts";
import { usedCredits } from "./documents/agencies.ts";
import { isAutoBoosted } from "./promotion.ts";

/* The uses of credits are the one ledger: every balance, the log and the breakdown are worked out from them. */

export const sumOfCredits = (entries: readonly { credits: number }[]): number =>
  entries.reduce((sum, { credits }) => sum + credits, 0);

export const holdsProduct = ({ productBundle }: CreditCost, type: string): boolean =>
  productBundle.products.some((product) => product.type === type);

/** What can be done for the ad with credits now. An ad that was just posted may be promoted while it is reviewed. */
export function costsFor(desk: Desk, ad: Ad): CreditCost[] {
  const waits = ad.state === "limited";
  if (!waits && ad.state !== "active" && ad.state !== "pending") {
    return [];
  }
  const product = productOf(ad, desk.now());
  return CREDIT_COSTS.filter((cost) =>
    holdsProduct(cost, "ad_limit_bump")
      ? waits
      : !(holdsProduct(cost, "featured_ad") && product !== null) &&
        !(holdsProduct(cost, "elite_ad") && product === "elite") &&
        !(holdsProduct(cost, "auto_refresh_ad") && isAutoBoosted(desk, ad)),
  );
}

/** Newest first. */
export const usesOf = ({ store }: Desk, agency: Agency): CreditUse[] =>
  store.creditUses
    .filter(({ agencyExternalID }) => agencyExternalID === agency.externalID)
    .sort((first, second) => second.createdAt - first.createdAt || second.id - first.id);

export const creditsLeftTo = (desk: Desk, agent: Agent): number =>
  agent.assignedCredits - usedCredits(desk, agent.externalID);

/** What an agent has spent stays assigned after the agent has left; the rest is the agency's again. */
export function agencyBalance(desk: Desk, agency: Agency) {
  const uses = usesOf(desk, agency);
  const agentsConsumptions = sumOfCredits(uses.filter(({ paidBy }) => paidBy === "agent"));
  const agents = desk.store.agents.filter(({ agencyExternalID }) => agencyExternalID === agency.externalID);
  return {
    totalCredits: agency.credits?.total ?? 0,
    ownerConsumptions: sumOfCredits(uses) - agentsConsumptions,
    agentsConsumptions,
    assignedToAgents: agents.reduce((sum, agent) => sum + creditsLeftTo(desk, agent), agentsConsumptions),
    expiresAt: agency.credits?.expiresAt ?? null,
  };
}

/** Credits that are neither spent nor handed out to agents. */
export function freeCredits(desk: Desk, agency: Agency): number {
  const { totalCredits, ownerConsumptions, assignedToAgents } = agencyBalance(desk, agency);
  return totalCredits - ownerConsumptions - assignedToAgents;
}

import type { AdProductCreditCost } from "src/domain";
import type { Ad, Agency, Agent, Text } from "../store/index.ts";
import type { Desk } from "./desk.ts";
import { productOf } from "./documents/ads.ts";
import { usedCredits } from "./documents/agencies.ts";

export interface CreditCost extends AdProductCreditCost {
  name: Text;
}

const cost = (
  externalID: string,
  [en, ar]: [string, string],
  credits: number,
  products: AdProductCreditCost["productBundle"]["products"],
): CreditCost => ({ externalID, name: { en, ar }, credits, productBundle: { products } });

export const CREDIT_COSTS: readonly CreditCost[] = [
  cost("post", ["Post Ad", "نشر إعلان"], 2, [{ type: "ad_limit_bump", durationDays: 30 }]),
  cost("post-featured-7", ["Post Ad, featured for 7 days", "نشر إعلان مميز لمدة 7 أيام"], 6, [
    { type: "ad_limit_bump", durationDays: 30 },
    { type: "featured_ad", durationDays: 7 },
  ]),
  cost("featured-7", ["Featured for 7 days", "مميز لمدة 7 أيام"], 5, [
    { type: "featured_ad", durationDays: 7 },
  ]),
  cost("featured-15", ["Featured for 15 days", "مميز لمدة 15 يومًا"], 9, [
    { type: "featured_ad", durationDays: 15 },
  ]),
  cost("elite-7", ["Elite for 7 days", "نخبة لمدة 7 أيام"], 12, [{ type: "elite_ad", durationDays: 7 }]),
  cost("auto-boost-7", ["Auto boost for 7 days", "رفع تلقائي لمدة 7 أيام"], 4, [
    { type: "auto_refresh_ad", durationDays: 7 },
  ]),
];

/** What can be done for the ad with credits now. */
export function costsFor({ now }: Desk, ad: Ad): CreditCost[] {
  const product = productOf(ad, now());
  return CREDIT_COSTS.filter(({ productBundle: { products } }) => {
    const holds = (type: string) => products.some((candidate) => candidate.type === type);
    return (
      holds("ad_limit_bump") === (ad.state === "limited") &&
      !(holds("featured_ad") && product !== null) &&
      !(holds("elite_ad") && product === "elite") &&
      !(holds("auto_refresh_ad") && (ad.activeProducts.auto_refresh_ad?.expiresAt ?? 0) > now())
    );
  });
}

/** How an agency's credits stand: what the owner and the agents used, and what is shared out. */
export function agencyBalance(desk: Desk, agency: Agency) {
  const agents = desk.store.agents.filter(({ agencyExternalID }) => agencyExternalID === agency.externalID);
  const sum = (of: Agent[], value: (agent: Agent) => number) =>
    of.reduce((total, agent) => total + value(agent), 0);
  const isOwner = ({ roles }: Agent) => roles.includes("Owner");
  const used = ({ externalID }: Agent) => usedCredits(desk, externalID);
  return {
    totalCredits: agency.credits?.total ?? 0,
    ownerConsumptions: sum(agents.filter(isOwner), used),
    agentsConsumptions: sum(
      agents.filter((agent) => !isOwner(agent)),
      used,
    ),
    assignedToAgents: sum(agents, ({ assignedCredits }) => assignedCredits),
    expiresAt: agency.credits?.expiresAt ?? null,
  };
}

/** What may still be spent: the owner spends what is not shared out. */
export function availableCredits(desk: Desk, agency: Agency, agent: Agent): number {
  if (!agent.roles.includes("Owner")) {
    return agent.assignedCredits - usedCredits(desk, agent.externalID);
  }
  const { totalCredits, ownerConsumptions, assignedToAgents } = agencyBalance(desk, agency);
  return totalCredits - ownerConsumptions - assignedToAgents;
}

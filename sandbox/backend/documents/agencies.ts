/*
 * Turns agencies and their agents into the documents the app reads. An agent's document nests a
 * short form of the agency with its owner, and adds counts and credits that are worked out from
 * the store's ads and credit uses on each call. Nothing is cached, so the figures follow the store
 * at once.
 */
import type { AgencyDocument, AgentDocument, LiteAgencyDocument } from "src/domain";
import type { Agency, Agent } from "../../store/index.ts";
import type { Desk } from "../desk.ts";
import { textTwins } from "../language.ts";

/**
 * An agency without a logo gives null, and agencyDocument then leaves out the whole logo object
 * instead of sending one without an address.
 */
const logoAddress = ({ origin }: Desk, { logoID }: Agency): string | null =>
  logoID === null ? null : `${origin}/pictures/${logoID}.webp`;

export function agencyDocument(desk: Desk, agency: Agency): AgencyDocument {
  const url = logoAddress(desk, agency);
  // The commercial number is calculated from the id, so it is stable between calls: a verified
  // agency with id 4 gets "2000548". An agency that is not verified gets null.
  return {
    id: agency.id,
    externalID: agency.externalID,
    ...textTwins("name", agency.name),
    ...textTwins("description", agency.description),
    logo: url === null ? null : { id: agency.logoID, url },
    active: agency.active,
    roles: agency.roles,
    shortNumber: agency.shortNumber,
    commercialNumber: agency.isVerified ? String(2_000_000 + agency.id * 137) : null,
    createdAt: agency.createdAt,
    isVerified: agency.isVerified,
    type: agency.type,
  };
}

function withOwner({ store }: Desk, agency: Agency): LiteAgencyDocument {
  // Takes the first agent of the agency with the owner's role. If there is none, the ids below are
  // empty strings and the agency's own name stands in for the owner's.
  const owner = store.agents.find(
    ({ agencyExternalID, roles }) => agencyExternalID === agency.externalID && roles.includes("Owner"),
  );
  return {
    externalID: agency.externalID,
    ...textTwins("name", agency.name),
    roles: agency.roles,
    owner: {
      external_id: owner?.externalID ?? "",
      user_external_id: owner?.userExternalID ?? "",
      ...textTwins("name", owner?.name ?? agency.name),
      state: "active",
    },
  };
}

/**
 * Adds up what was paid from the agent's own credits; uses with another payer are passed over. An
 * agent without uses gets 0.
 */
export function usedCredits({ store }: Desk, agentExternalID: string): number {
  return store.creditUses
    .filter((use) => use.paidBy === "agent" && use.spender.externalID === agentExternalID)
    .reduce((sum, { credits }) => sum + credits, 0);
}

export function agentDocument(desk: Desk, agency: Agency, agent: Agent): AgentDocument {
  // Holds only the states that occur: two active ads and one sold give { active: 2, sold: 1 },
  // with no zeros for the rest. Deleted ads are not counted.
  const counts: Record<string, number> = {};
  // Goes through all ads of the store for a single agent, so a list of agents repeats the whole
  // walk for each of them.
  for (const { agencyExternalID, agentExternalID, state } of desk.store.ads.all()) {
    if (
      agencyExternalID === agency.externalID &&
      agentExternalID === agent.externalID &&
      state !== "deleted"
    ) {
      counts[state] = (counts[state] ?? 0) + 1;
    }
  }
  // Null contact details become undefined, which JSON leaves out, so the reader finds no key
  // rather than a null.
  return {
    external_id: agent.externalID,
    user_external_id: agent.userExternalID,
    ...textTwins("name", agent.name),
    state: "active",
    adsStatus: counts,
    roles: agent.roles,
    totalCredits: agent.assignedCredits,
    usedCredits: usedCredits(desk, agent.externalID),
    phoneNumber: agent.phoneNumber ?? undefined,
    whatsappNumber: agent.whatsappNumber ?? undefined,
    email: agent.email ?? undefined,
    agency: withOwner(desk, agency),
  };
}

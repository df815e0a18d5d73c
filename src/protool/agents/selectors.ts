import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState, toPlainLetters } from "src/core";
import { type Agent, AgentRoles, AgentSortChoiceValue } from "src/domain";

export const selectAgencyAgents = createResourceSelector(Resource.AGENCY_AGENTS, EMPTY_ARRAY);

export const isOwner = ({ roles }: Agent): boolean => roles.includes(AgentRoles.OWNER);

export const creditsLeftTo = ({ totalCredits, usedCredits }: Agent): number => totalCredits - usedCredits;

export const activeAdsOf = ({ adsCountByState }: Agent): number => adsCountByState.active ?? 0;

export function selectAgencyOwner(state: RootState): Agent | undefined {
  const agents = selectAgencyAgents(state);
  return agents.find(isOwner) ?? agents[0];
}

/** The list's record of an agent, which may be newer than the one that a route holds. */
export const selectCurrentAgent = (state: RootState, agent: Agent): Agent =>
  selectAgencyAgents(state).find(({ externalID }) => externalID === agent.externalID) ?? agent;

export function selectFreeText({ agentsFilters }: RootState): string {
  const text = agentsFilters.draftFilters?.freeTextSearch;
  return typeof text === "string" ? text : "";
}

export const selectSortOption = ({ agentsFilters }: RootState): AgentSortChoiceValue | undefined =>
  Object.values(AgentSortChoiceValue).find((option) => option === agentsFilters.draftFilters?.sortOption);

const upperCaseName = ({ name }: Partial<Agent>): string => name?.toUpperCase() ?? "";

const COMPARATORS: Record<AgentSortChoiceValue, (first: Agent, second: Agent) => number> = {
  activeAds: (first, second) => activeAdsOf(second) - activeAdsOf(first),
  totalAds: (first, second) => second.totalAds - first.totalAds,
  agentName: (first, second) =>
    Number(upperCaseName(first) > upperCaseName(second)) -
    Number(upperCaseName(first) < upperCaseName(second)),
};

export const selectSortedFilteredAgents = createSelector(
  [selectAgencyAgents, selectSortOption, selectFreeText],
  (agents, order, text): readonly Agent[] => {
    // Phones end a word that they suggest with a blank.
    const wanted = toPlainLetters(text.trimEnd());
    const found = text ? agents.filter(({ name }) => toPlainLetters(name ?? "").includes(wanted)) : agents;
    return order ? [...found].sort(COMPARATORS[order]) : found;
  },
);

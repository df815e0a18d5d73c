import { API, selectAPI } from "src/api";
import { type Command, holds } from "src/api/command";
import { readEach } from "src/core";
import { type Agent, transformAgentDTO, transformFullAd } from "src/domain";
import { call, type SagaGenerator } from "typed-redux-saga";
import type { AgentChange, AgentRemoval, Invitation } from "./types";

type InAgency<Details> = Details & { agencyExternalID: string };

/** The agents as the marketplace holds them now, whatever the screens still show. */
export function* readAgents(agencyExternalID: string): SagaGenerator<readonly Agent[]> {
  const api = yield* selectAPI(API.KORDA);
  return readEach(yield* call([api, api.agencyAgents], { agencyExternalID }), transformAgentDTO);
}

export const inviteOnServer = (invitation: InAgency<Invitation>): Command<true> => ({
  subject: `agentInvitation/${invitation.email}`,
  content: invitation,
  *send() {
    const api = yield* selectAPI(API.KORDA);
    yield* call([api, api.inviteAgent], invitation);
    return true;
  },
  *look() {
    const { agencyExternalID, ...invited } = invitation;
    return (yield* readAgents(agencyExternalID)).some((agent) => holds(agent, invited)) || null;
  },
});

export const removeOnServer = (removal: InAgency<AgentRemoval>): Command<true> => ({
  subject: `agent/${removal.agentExternalID}`,
  content: removal,
  *send() {
    const api = yield* selectAPI(API.KORDA);
    yield* call([api, api.deleteAgent], removal);
    return true;
  },
  *look() {
    const agents = yield* readAgents(removal.agencyExternalID);
    return agents.every(({ externalID }) => externalID !== removal.agentExternalID) || null;
  },
});

/** Whether the ads are with their new agent, or their former agent has none left. */
export function* findHandedOver(change: InAgency<AgentChange>): SagaGenerator<true | null> {
  const { agencyExternalID, agentExternalID, adsExternalIDs, currentAgentExternalID } = change;
  if (!adsExternalIDs) {
    const agents = yield* readAgents(agencyExternalID);
    const former = agents.find(({ externalID }) => externalID === currentAgentExternalID);
    return !former?.totalAds || null;
  }
  const api = yield* selectAPI(API.KORDA);
  const { results } = yield* call([api, api.agencyAds], {
    agencyExternalID,
    ads_external_ids: adsExternalIDs,
  });
  const ads = readEach(results, transformFullAd);
  const moved = ads.filter(({ agents }) => agents[0]?.externalID === agentExternalID);
  // An ad that was deleted meanwhile is not in the answer.
  return moved.length === adsExternalIDs.length || null;
}

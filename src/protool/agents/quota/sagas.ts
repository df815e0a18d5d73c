import { actionsOfResource, createKordaFetchResourceSaga, loadResource, ResourceFetchReason } from "src/api";
import { Resource, select, watchLatest } from "src/core";
import { PageType, trackEventAction } from "src/tracking";
import { put, type SagaGenerator } from "typed-redux-saga";
import { createProToolEvent } from "../../tracking";
import { selectUserAgency, waitForAgency } from "../../userAgencies";
import { loadAgentsForAdmin } from "../loadForAdmin";
import { dropRecordsOfOthers } from "../records";
import type { OfAgent } from "../types";

const KEY = Resource.PROTOOL_AGENT_QUOTA;
const AgentQuotaActions = actionsOfResource(KEY);

const fetchAgentQuota = createKordaFetchResourceSaga(KEY, AgentQuotaActions);

export function* agentQuotaSagas(): SagaGenerator<void> {
  yield* watchLatest(AgentQuotaActions.FETCH, fetchAgentQuota);
}

/** Reads the quota again, when one of this agency is held. */
export function* refreshAgentQuota(): SagaGenerator<void> {
  const params = yield* select((state) => state.protoolAgentQuota.fetch.params);
  if (params && params.agencyExternalID === (yield* select(selectUserAgency))?.externalID) {
    yield* put(loadResource(KEY, ResourceFetchReason.BACKGROUND_REFRESH, params));
  }
}

/** Asks for nothing while the agent's quota is the one that is held. */
export function* loadAgentQuota({ agent }: OfAgent): SagaGenerator<void> {
  yield* dropRecordsOfOthers(agent.externalID, KEY);
  const agency = yield* waitForAgency();
  if (agency) {
    const params = { agencyExternalID: agency.externalID, agentExternalID: agent.externalID };
    yield* put(loadResource(KEY, ResourceFetchReason.FOREGROUND_REFRESH, params));
  }
}

export function* agentQuotaLoader({ agent }: OfAgent): SagaGenerator<void> {
  yield* loadAgentQuota({ agent });
  yield* loadAgentsForAdmin();
  const agency = yield* select(selectUserAgency);
  if (agency) {
    yield* put(
      trackEventAction(createProToolEvent(PageType.PRO_TOOL_AGENT_DETAIL), {
        agency_id: agency.externalID,
        agency_name: agency.name,
        user_id: agent.externalID,
        user_name: agent.name,
      }),
    );
  }
}

import { resetResource, untouchedResource } from "src/api";
import { type Resource, type RootState, select, useSelector } from "src/core";
import { put, type SagaGenerator } from "typed-redux-saga";

/** Each holds the records of one agent at a time, whoever's page is open. Without an agent it tells of the agency. */
type AgentResource =
  | typeof Resource.PROTOOL_AGENT_ADS
  | typeof Resource.PROTOOL_AGENT_QUOTA
  | typeof Resource.CREDIT_CONSUMPTION_LOG
  | typeof Resource.CREDIT_CONSUMPTION_BREAKDOWN;

function isOfAnother(state: RootState, key: AgentResource, agentExternalID: string | undefined): boolean {
  const { params } = state[key].fetch;
  return params !== null && params.agentExternalID !== agentExternalID;
}

/** The slice as this agent's page may show it: untouched, while it still holds another agent's records. */
export const useRecordsOf = <Key extends AgentResource>(
  agentExternalID: string | undefined,
  key: Key,
): RootState[Key] =>
  useSelector((state) => (isOfAnother(state, key, agentExternalID) ? untouchedResource : state[key]));

/** To be called before a load, which has to wait while an expired login is renewed. */
export function* dropRecordsOfOthers(
  agentExternalID: string | undefined,
  ...keys: readonly AgentResource[]
): SagaGenerator<void> {
  for (const key of keys) {
    if (yield* select(isOfAnother, key, agentExternalID)) {
      yield* put(resetResource(key));
    }
  }
}

import { useDispatch } from "react-redux";
import { loadResource, ResourceFetchReason } from "src/api";
import { useFresh } from "src/api/fresh";
import { Resource } from "src/core";
import { useRecordsOf } from "../records";
import type { OfAgent } from "../types";

const KEY = Resource.PROTOOL_AGENT_QUOTA;

export function useAgentQuota({ agent }: OfAgent) {
  const dispatch = useDispatch();
  const params = { agencyExternalID: agent.agency.externalID, agentExternalID: agent.externalID };
  useFresh(KEY, params);
  return {
    ...useRecordsOf(agent.externalID, KEY),
    retry: () => dispatch(loadResource(KEY, ResourceFetchReason.FOREGROUND_REFRESH, params)),
  };
}

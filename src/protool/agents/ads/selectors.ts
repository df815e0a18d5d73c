import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";

const selectAgentAdsState = createResourceSelector(Resource.PROTOOL_AGENT_ADS);

export const selectAgentAds = (state: RootState) => selectAgentAdsState(state)?.results ?? EMPTY_ARRAY;

export const selectNextPageURL = (state: RootState) => selectAgentAdsState(state)?.next;

/** Whose ads were last asked for, and with which words. */
export const selectAgentAdsQuery = (state: RootState) => state.protoolAgentAds.fetch.params;

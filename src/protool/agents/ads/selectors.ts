import type { RootState } from "src/core";

export const selectNextPageURL = (state: RootState) => state.protoolAgentAds.data?.next;

/** Whose ads were last asked for, and with which words. */
export const selectAgentAdsQuery = (state: RootState) => state.protoolAgentAds.fetch.params;

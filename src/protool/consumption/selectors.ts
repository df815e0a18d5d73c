import type { RootState } from "src/core";

/** What log and breakdown were last asked for; they always are together. */
export const selectConsumptionQuery = (state: RootState) => state.creditConsumptionBreakdown.fetch.params;

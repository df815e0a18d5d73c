import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";
import type { CreditConsumptionLogEntry } from "src/domain";

const selectCreditConsumptionLogData = createResourceSelector(Resource.CREDIT_CONSUMPTION_LOG);

export const selectCreditConsumptionLog = (state: RootState): readonly CreditConsumptionLogEntry[] =>
  selectCreditConsumptionLogData(state)?.results ?? EMPTY_ARRAY;

export const selectNextPageURL = (state: RootState) => selectCreditConsumptionLogData(state)?.next;

export const selectCreditConsumptionBreakdown = createResourceSelector(
  Resource.CREDIT_CONSUMPTION_BREAKDOWN,
  EMPTY_ARRAY,
);

/** What log and breakdown were last asked for; they always are together. */
export const selectConsumptionQuery = (state: RootState) => state.creditConsumptionBreakdown.fetch.params;

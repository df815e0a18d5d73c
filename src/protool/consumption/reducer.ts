import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: creditConsumptionLogReducer, actions: CreditConsumptionLogActions } =
  createResourceReducer(Resource.CREDIT_CONSUMPTION_LOG);

export const { reducer: creditConsumptionBreakdownReducer, actions: CreditConsumptionBreakdownActions } =
  createResourceReducer(Resource.CREDIT_CONSUMPTION_BREAKDOWN);

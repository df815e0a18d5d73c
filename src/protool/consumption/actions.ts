import { loadResource, type ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import type { ConsumptionQuery } from "./types";

/** The loads of log and breakdown, which have to tell of the same credits. */
export const consumptionLoads = (reason: ResourceFetchReason, query: ConsumptionQuery) => [
  loadResource(Resource.CREDIT_CONSUMPTION_LOG, reason, query),
  loadResource(Resource.CREDIT_CONSUMPTION_BREAKDOWN, reason, query),
];

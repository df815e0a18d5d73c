import { loadResource, type ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import type { OfAgent } from "../agents/types";
import type { ConsumptionQuery } from "./types";

export const RETRY_CONSUMPTION = "CREDITCONSUMPTION/RETRY";

/** For figures that failed before they were asked for, as the login or the agency could not be had. */
export const retryConsumption = (of: Partial<OfAgent>) => ({ type: RETRY_CONSUMPTION, ...of });

/** The loads of log and breakdown, which have to tell of the same credits. */
export const consumptionLoads = (reason: ResourceFetchReason, query: ConsumptionQuery) => [
  loadResource(Resource.CREDIT_CONSUMPTION_LOG, reason, query),
  loadResource(Resource.CREDIT_CONSUMPTION_BREAKDOWN, reason, query),
];

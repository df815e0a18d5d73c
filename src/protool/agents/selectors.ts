import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource } from "src/core";

export const selectAgencyAgents = createResourceSelector(Resource.AGENCY_AGENTS, EMPTY_ARRAY);

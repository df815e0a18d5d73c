import { createResourceSelector } from "src/api";
import { DraftFiltersType, EMPTY_ARRAY, Resource } from "src/core";
import { createAppliedFiltersSelector } from "src/filters/drafts/selectors";
import type { LeadsFilters } from "./types";

export const selectLeads = createResourceSelector(Resource.PROTOOL_LEADS, EMPTY_ARRAY);

export const selectLeadsFilters = createAppliedFiltersSelector<LeadsFilters>(DraftFiltersType.PRO_TOOL_LEADS);

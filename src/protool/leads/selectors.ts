import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, EMPTY_OBJECT, Resource, type RootState } from "src/core";
import type { LeadsFilters } from "./types";

export const selectLeads = createResourceSelector(Resource.PROTOOL_LEADS, EMPTY_ARRAY);

export const selectLeadsFilters = (state: RootState): LeadsFilters =>
  state.proToolLeadsFilters.appliedFilters ?? EMPTY_OBJECT;

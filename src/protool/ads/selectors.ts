import { createResourceSelector } from "src/api";
import { DraftFiltersType, EMPTY_ARRAY, Resource, type RootState } from "src/core";
import { createAppliedFiltersSelector } from "src/filters/drafts/selectors";
import type { AgencyAdsFilters } from "./types";

export const selectProToolAdsState = createResourceSelector(Resource.AGENCY_ADS);

export const selectProToolAds = (state: RootState) => selectProToolAdsState(state)?.results ?? EMPTY_ARRAY;

export const selectTotalAdsCount = (state: RootState) => selectProToolAdsState(state)?.count ?? 0;

export const selectNextPageURL = (state: RootState) => selectProToolAdsState(state)?.next;

export const selectAdsFilters = createAppliedFiltersSelector<AgencyAdsFilters>(DraftFiltersType.PRO_TOOL_ADS);

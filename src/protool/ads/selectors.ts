import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, EMPTY_OBJECT, Resource, type RootState } from "src/core";
import type { AgencyAdsFilters } from "./types";

export const selectProToolAdsState = createResourceSelector(Resource.AGENCY_ADS);

export const selectProToolAds = (state: RootState) => selectProToolAdsState(state)?.results ?? EMPTY_ARRAY;

export const selectTotalAdsCount = (state: RootState) => selectProToolAdsState(state)?.count ?? 0;

export const selectNextPageURL = (state: RootState) => selectProToolAdsState(state)?.next;

export const selectAdsFilters = (state: RootState): AgencyAdsFilters =>
  state.proToolAdsFilters.appliedFilters ?? EMPTY_OBJECT;

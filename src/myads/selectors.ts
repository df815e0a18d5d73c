import {
  anyLoad,
  createResourceSelector,
  ResourceActionStatus,
  selectEnableFreeAdUndertaking,
} from "src/api";
import { DraftFiltersType, EMPTY_ARRAY, MyAdsStatus, Resource, type RootState } from "src/core";
import { type Ad, AdExtraFieldsKeys } from "src/domain";
import { createAppliedFiltersSelector } from "src/filters/drafts/selectors";
import type { MyAdsFilterValues } from "./types";

export const selectMyAdsState = createResourceSelector(Resource.MY_ADS);
export const selectMyAdsResults = (state: RootState) => selectMyAdsState(state)?.results ?? EMPTY_ARRAY;
export const selectMyAdsNextPageURL = (state: RootState) => selectMyAdsState(state)?.next;
export const selectMyAdsTotalCount = (state: RootState) => selectMyAdsState(state)?.count;

export const selectIsClosingAd = (state: RootState) =>
  state.myAds.creation.status === ResourceActionStatus.LOADING;

export const selectMyAdsFilters = createAppliedFiltersSelector<MyAdsFilterValues>(DraftFiltersType.MY_ADS);

export function selectIsFiltered(state: RootState): boolean {
  const { adStatus, category, freeTextSearch } = selectMyAdsFilters(state);
  return Boolean(category || freeTextSearch || (adStatus && adStatus !== MyAdsStatus.VIEW_ALL));
}

/** Whether the seller has promised a fee for the case that this free ad sells. */
export const selectIsFreeAdUndertakingAvailable = (state: RootState, ad: Ad): boolean =>
  selectEnableFreeAdUndertaking(state) && Boolean(ad.extraFields?.[AdExtraFieldsKeys.FREE_AD_UNDERTAKING]);

const hasEnded = (status: ResourceActionStatus) => !anyLoad.statuses.includes(status);

/** The records of exactly these users; null until their search has ended, and none when it failed. */
export function selectBuyerUsers({ buyerUsers: { data, fetch } }: RootState, externalIDs: readonly string[]) {
  const isTheirs = fetch.params?.externalIDs.join() === externalIDs.join();
  return isTheirs && hasEnded(fetch.status) ? (data ?? EMPTY_ARRAY) : null;
}

/** Why this very ad was refused; null until its request has ended, and empty when no reason came. */
export function selectModerationMessage(
  { adModerationDetails: { data, fetch } }: RootState,
  { externalID }: Ad,
): string | null {
  return fetch.params?.adExternalID === externalID && hasEnded(fetch.status)
    ? (data?.longMessage ?? "")
    : null;
}

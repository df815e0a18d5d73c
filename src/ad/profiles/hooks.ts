import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useFresh } from "src/api/fresh";
import { Resource } from "src/core";
import { clearDraftSearchFilters } from "src/filters/searchDrafts";
import { useCallbackBeforeLeaveScreen } from "src/generic";
import { selectAgencyProfileData, selectSellerProfile } from "../selectors";
import { useStoredRecord } from "../useStoredRecord";
import { PROFILE_FILTERS } from "./constants";

export function useSellerProfile(externalID: string) {
  useFresh(Resource.SELLER_PROFILE, { externalID });
  return useStoredRecord(selectSellerProfile, externalID);
}

export function useAgencyProfile(externalID: string) {
  useFresh(Resource.AGENCY_PROFILE, { externalID });
  return useStoredRecord(selectAgencyProfileData, externalID);
}

/** Drops the draft and what is applied, but for the filters of the preserved keys. */
export function useClearProfileFilters(): (preservedKeys?: readonly string[]) => void {
  const dispatch = useDispatch();
  return useCallback(
    (preservedKeys) => void dispatch(clearDraftSearchFilters(PROFILE_FILTERS, preservedKeys)),
    [dispatch],
  );
}

export function useClearFiltersOnScreenLeave(): void {
  useCallbackBeforeLeaveScreen({ callback: useClearProfileFilters() });
}

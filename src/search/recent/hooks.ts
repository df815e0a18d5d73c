import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useSelector } from "src/core";
import type { SearchParams } from "src/domain";
import { searchAnew } from "../actions";
import {
  selectLastFreeTextSearches,
  selectLastPropertySearchParams,
  selectLastSearchParams,
} from "./selectors";

export const useFreeTextSearches = () => useSelector(selectLastFreeTextSearches);
export const useLastSearchParams = () => useSelector(selectLastSearchParams);
export const useLastPropertySearch = () => useSelector(selectLastPropertySearchParams);

/** Runs a remembered search as it was. */
export function useOpenRecentSearch(): (search: SearchParams) => void {
  const dispatch = useDispatch();
  return useCallback(
    (search) => void dispatch(searchAnew({ ...search, location: search.location ?? null, sortOption: null })),
    [dispatch],
  );
}

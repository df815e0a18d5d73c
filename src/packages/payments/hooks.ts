import { useCallback, useEffect } from "react";
import { useDispatch } from "react-redux";
import { anyLoad, loadResource, ResourceFetchReason, useIsResourceInFetchState } from "src/api";
import { EMPTY_ARRAY, Resource, useSelector } from "src/core";
import { useUserExternalID } from "src/session";
import { SortType } from "../constants";
import { selectPayments } from "./selectors";

const { FULL_FOREGROUND_REFRESH, FOREGROUND_REFRESH, USER_REFRESH, UNKNOWN, LOAD_NEXT_PAGE } =
  ResourceFetchReason;
const firstPageLoad = {
  ...anyLoad,
  reasons: [FULL_FOREGROUND_REFRESH, FOREGROUND_REFRESH, USER_REFRESH, UNKNOWN],
};

export const usePayments = () => useSelector(selectPayments)?.results ?? EMPTY_ARRAY;

/** For a visitor who is not signed in nothing is ever fetched. */
export function useIsFetchingPayments(): boolean {
  const isSignedIn = Boolean(useUserExternalID());
  return useIsResourceInFetchState(Resource.PAYMENTS, firstPageLoad) && isSignedIn;
}

export function useLoadPayments(
  sortType: SortType = SortType.NEWEST_FIRST,
  reason: ResourceFetchReason = FULL_FOREGROUND_REFRESH,
): () => void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  return useCallback(() => {
    if (userExternalID) {
      const ascending = sortType === SortType.NEWEST_FIRST;
      dispatch(loadResource(Resource.PAYMENTS, reason, { userExternalID, ascending }));
    }
  }, [dispatch, reason, sortType, userExternalID]);
}

/** Waits for a first page that is on its way: the next page of the old order would cancel it. */
export function useLoadMorePayments(): () => void {
  const dispatch = useDispatch();
  const userExternalID = useUserExternalID();
  const nextPageURL = useSelector(selectPayments)?.next;
  const isFetching = useIsFetchingPayments();
  return useCallback(() => {
    if (userExternalID && nextPageURL && !isFetching) {
      dispatch(loadResource(Resource.PAYMENTS, LOAD_NEXT_PAGE, { userExternalID, nextPageURL }));
    }
  }, [dispatch, isFetching, nextPageURL, userExternalID]);
}

export function useLoadPaymentsOnMount(sortType: SortType): void {
  const load = useLoadPayments(sortType, USER_REFRESH);
  useEffect(load, [load]);
}

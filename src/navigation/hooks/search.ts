import { useCallback } from "react";
import { useDispatch } from "react-redux";
import type { CategoryRefineAction } from "src/core";
import { SearchSagaActions } from "src/core";
import type { SearchParams } from "src/domain";

function useSearch(isAnew: boolean) {
  const dispatch = useDispatch();
  return useCallback(
    (parameters: SearchParams) =>
      dispatch({
        type: SearchSagaActions.NAVIGATE_TO_SEARCH,
        parameters: { ...parameters, sortOption: null },
        isAnew,
      }),
    [dispatch, isAnew],
  );
}

/** Changes the current search and shows its results in the order that suits them. */
export const useNavigateToSearch = () => useSearch(false);

/** Begins another search. Of the current one only the place stays, unless one is given, or null for everywhere. */
export const useSearchAnew = () => useSearch(true);

/** Opens the category picker at its top; the action says what a choice leads to. */
export function useNavigateToParentCategories(
  type: CategoryRefineAction,
  trackingParameters?: object,
  hideTopLevel?: boolean,
) {
  const dispatch = useDispatch();
  return () => {
    dispatch({ type, category: null, hideTopLevel, trackingParameters });
  };
}

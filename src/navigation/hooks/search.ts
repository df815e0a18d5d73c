import { useCallback } from "react";
import { useDispatch } from "react-redux";
import type { CategoryRefineAction } from "src/core";
import { SearchSagaActions } from "src/core";
import type { SearchParams } from "src/domain";

/** Shows results in the order that suits the search. */
export function useNavigateToSearch() {
  const dispatch = useDispatch();
  return useCallback(
    (parameters: Partial<SearchParams>) =>
      dispatch({
        type: SearchSagaActions.NAVIGATE_TO_SEARCH,
        parameters: { ...parameters, sortOption: null },
      }),
    [dispatch],
  );
}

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

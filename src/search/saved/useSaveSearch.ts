import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useSelector } from "src/core";
import { addSavedSearch, deleteSavedSearch } from "./actions";
import { selectIsSearchAlreadySaved } from "./selectors";

/** Whether the current search is saved, and the function that saves or deletes it. */
export function useSaveSearch(): [isSaved: boolean, toggleSavedSearch: () => void] {
  const dispatch = useDispatch();
  const isSaved = useSelector(selectIsSearchAlreadySaved);
  const toggle = useCallback(
    () => void dispatch(isSaved ? deleteSavedSearch() : addSavedSearch()),
    [dispatch, isSaved],
  );
  return [isSaved, toggle];
}

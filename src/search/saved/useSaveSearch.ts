import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useFresh } from "src/api/fresh";
import { Resource, useSelector } from "src/core";
import { addSavedSearch, deleteSavedSearch } from "./actions";
import { selectIsSearchAlreadySaved } from "./selectors";

/** Whether the current search is saved, and the function that saves or deletes it. */
export function useSaveSearch(): [isSaved: boolean, toggleSavedSearch: () => void] {
  useFresh(Resource.SAVED_SEARCHES);
  const dispatch = useDispatch();
  const isSaved = useSelector(selectIsSearchAlreadySaved);
  const toggle = useCallback(
    () => void dispatch(isSaved ? deleteSavedSearch() : addSavedSearch()),
    [dispatch, isSaved],
  );
  return [isSaved, toggle];
}

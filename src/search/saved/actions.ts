import { actionsOfResource, setResource } from "src/api";
import { Resource } from "src/core";
import type { SavedSearch } from "src/domain";

export const SavedSearchesActions = Object.freeze({
  ...actionsOfResource(Resource.SAVED_SEARCHES),
  ADD: "SAVEDSEARCHES/ADD",
  DELETE: "SAVEDSEARCHES/DELETE",
} as const);

/** Saves the current search. */
export const addSavedSearch = () => ({ type: SavedSearchesActions.ADD });

/** Without an id it deletes the one that equals the current search. */
export const deleteSavedSearch = (id?: number) => ({ type: SavedSearchesActions.DELETE, id });

export const setSavedSearches = (data: readonly SavedSearch[]) => setResource(Resource.SAVED_SEARCHES, data);

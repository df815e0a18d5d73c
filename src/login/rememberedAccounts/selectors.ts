import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource } from "src/core";

/** The most recently saved first. */
export const selectLocalSavedAccounts = createResourceSelector(Resource.LOCAL_SAVED_ACCOUNTS, EMPTY_ARRAY);

export const selectHasLocalSavedAccounts = (state: object): boolean =>
  selectLocalSavedAccounts(state).length > 0;

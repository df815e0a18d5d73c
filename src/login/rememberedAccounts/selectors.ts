import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource } from "src/core";
import type { LocalSavedAccount } from "../types";

/** The most recently saved first. */
export const selectLocalSavedAccounts = createResourceSelector<readonly LocalSavedAccount[]>(
  Resource.LOCAL_SAVED_ACCOUNTS,
  EMPTY_ARRAY,
);

export const selectHasLocalSavedAccounts = (state: object): boolean =>
  selectLocalSavedAccounts(state).length > 0;

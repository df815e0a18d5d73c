import { createResourceReducer } from "src/api";
import { Resource } from "src/core";
import type { LocalSavedAccount } from "../types";

export const { reducer: localSavedAccountsReducer } = createResourceReducer<readonly LocalSavedAccount[]>(
  Resource.LOCAL_SAVED_ACCOUNTS,
);

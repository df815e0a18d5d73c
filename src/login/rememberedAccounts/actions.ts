import { actionsOfResource } from "src/api";
import { Resource } from "src/core";
import type { LocalSavedAccount } from "../types";

export const LocalSavedAccountsActions = Object.freeze({
  ...actionsOfResource(Resource.LOCAL_SAVED_ACCOUNTS),
  DELETE: "LOCALSAVEDACCOUNTS/DELETE",
});

export const removeLocalSavedAccount = (account: LocalSavedAccount) => ({
  type: LocalSavedAccountsActions.DELETE,
  account,
});

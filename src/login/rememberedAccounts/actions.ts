import { actionsOfResource } from "src/api";
import { Resource } from "src/core";
import type { LocalSavedAccount } from "../types";

export const LocalSavedAccountsActions = Object.freeze({
  ...actionsOfResource(Resource.LOCAL_SAVED_ACCOUNTS),
  DELETE: "LOCALSAVEDACCOUNTS/DELETE",
});

export interface RemoveAccountAction {
  type: string;
  account: LocalSavedAccount;
}

export const removeLocalSavedAccount = (account: LocalSavedAccount): RemoveAccountAction => ({
  type: LocalSavedAccountsActions.DELETE,
  account,
});

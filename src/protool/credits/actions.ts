import { actionsOfResource } from "src/api";
import { Resource } from "src/core";

export const CreditInfoActions = {
  ...actionsOfResource(Resource.CREDIT_INFO),
  SET_NEW_CREDIT: "CREDITINFO/SET_NEW_CREDIT",
} as const;

export const setNewCredit = (credit: number | null) => ({ type: CreditInfoActions.SET_NEW_CREDIT, credit });

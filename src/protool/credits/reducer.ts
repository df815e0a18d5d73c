import type { UnknownAction } from "redux";
import { createResourceReducer } from "src/api";
import { Resource, type RootState } from "src/core";
import { CreditInfoActions, type setNewCredit } from "./actions";

type State = RootState[typeof Resource.CREDIT_INFO];

const { reducer } = createResourceReducer(Resource.CREDIT_INFO);

const isNewCredit = (action: UnknownAction): action is ReturnType<typeof setNewCredit> =>
  action.type === CreditInfoActions.SET_NEW_CREDIT;

export function creditInfoReducer(previous: State | undefined, action: UnknownAction): State {
  // The answer to an assignment is no balance.
  const state = reducer(previous, action.type === CreditInfoActions.INSERT ? { type: action.type } : action);
  return isNewCredit(action) ? { ...state, newCredit: action.credit } : state;
}

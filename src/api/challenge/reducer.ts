import type { UnknownAction } from "redux";
import { Resource, type RootState } from "src/core";
import { createResourceReducer } from "../resource/reducer";
import { type SetRequiredAuthSchemesAction, TolvikActions } from "./actions";

type TolvikState = RootState[typeof Resource.TOLVIK_CHALLENGE];

const { reducer: resourceReducer } = createResourceReducer(Resource.TOLVIK_CHALLENGE);

const isSettingSchemes = (action: UnknownAction): action is SetRequiredAuthSchemesAction =>
  action.type === TolvikActions.SET_REQUIRED_AUTH_SCHEMES;

export function tolvikReducer(state: TolvikState | undefined, action: UnknownAction): TolvikState {
  return isSettingSchemes(action)
    ? {
        ...(state ?? resourceReducer(undefined, action)),
        requiredAuthSchemes: action.requiredAuthSchemes,
        data: null,
      }
    : resourceReducer(state, action);
}

import type { UnknownAction } from "redux";
import { Resource, type TolvikAuthScheme } from "src/core";
import { createResourceReducer } from "../resource/reducer";
import type { ResourceState } from "../resource/types";
import { type SetRequiredAuthSchemesAction, TolvikActions } from "./actions";

/** The data is the challenge page. */
export interface TolvikState extends ResourceState<string> {
  /** What the app is working through. */
  readonly requiredAuthSchemes?: readonly TolvikAuthScheme[] | null;
}

const { reducer: resourceReducer } = createResourceReducer<string>(Resource.TOLVIK_CHALLENGE);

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

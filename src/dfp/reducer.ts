import type { Action } from "redux";
import type { setVisibleAdIndices } from "./actions";
import { SET_VISIBLE_AD_INDICES } from "./constants";
import type { DFPState } from "./types";

export const DFPInitialState: DFPState = { visibleIndices: [] };

const setsIndices = (action: Action): action is ReturnType<typeof setVisibleAdIndices> =>
  action.type === SET_VISIBLE_AD_INDICES;

export const dfpReducer = (state: DFPState = DFPInitialState, action: Action): DFPState =>
  setsIndices(action) ? { visibleIndices: action.visibleIndices } : state;

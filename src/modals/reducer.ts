import type { UnknownAction } from "redux";
import { ModalRoutes } from "src/navigation/constants";
import { type ModalsAction, ModalsActions } from "./actions";
import type { ModalsState } from "./types";

const initialState: ModalsState = {
  [ModalRoutes.SAFETY_TIPS]: { wasOpened: false },
  [ModalRoutes.ACTIVATE_NOTIFICATIONS]: { wasOpened: false },
};

/** Which modals have been shown in this run of the app. */
export function modalsReducer(
  state: ModalsState = initialState,
  action: ModalsAction | UnknownAction,
): ModalsState {
  const known = action as ModalsAction;
  switch (known.type) {
    case ModalsActions.MARK_AS_OPENED:
      return { ...state, [known.modal]: { ...state[known.modal], wasOpened: true } };
    case ModalsActions.TOGGLE_MODAL_VISIBILITY:
      return { ...state, [known.modal]: { ...state[known.modal], isVisible: known.isVisible } };
    case ModalsActions.RESET:
      return initialState;
    default:
      return state;
  }
}

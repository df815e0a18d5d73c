import type { ModalRoute } from "src/navigation/constants";

export const ModalsActions = {
  MARK_AS_OPENED: "MODALS/MARK_AS_OPENED",
  TOGGLE_MODAL_VISIBILITY: "MODALS/TOGGLE_MODAL_VISIBILITY",
  RESET: "MODALS/RESET",
} as const;

export const markModalAsOpened = (modal: ModalRoute) =>
  ({ type: ModalsActions.MARK_AS_OPENED, modal }) as const;

export const toggleModalVisibility = (modal: ModalRoute, isVisible: boolean) =>
  ({ type: ModalsActions.TOGGLE_MODAL_VISIBILITY, modal, isVisible }) as const;

export const resetModalsState = () => ({ type: ModalsActions.RESET }) as const;

export type ModalsAction = ReturnType<
  typeof markModalAsOpened | typeof toggleModalVisibility | typeof resetModalsState
>;

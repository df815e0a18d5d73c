import type { ModalRoute } from "src/navigation/constants";
import type { ModalsState } from "./types";

interface WithModals {
  modals: ModalsState;
}

export const selectWasModalOpened =
  (modal: ModalRoute) =>
  ({ modals }: WithModals): boolean | undefined =>
    modals[modal]?.wasOpened;

export const selectIsModalVisible =
  (modal: ModalRoute) =>
  ({ modals }: WithModals): boolean =>
    modals[modal]?.isVisible ?? true;

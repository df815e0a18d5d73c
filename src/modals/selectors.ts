import type { RootState } from "src/core";
import type { ModalRoute } from "src/navigation/constants";

export const selectWasModalOpened =
  (modal: ModalRoute) =>
  ({ modals }: Pick<RootState, "modals">): boolean | undefined =>
    modals[modal]?.wasOpened;

export const selectIsModalVisible =
  (modal: ModalRoute) =>
  ({ modals }: Pick<RootState, "modals">): boolean =>
    modals[modal]?.isVisible ?? true;

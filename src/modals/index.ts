export { markModalAsOpened, resetModalsState, toggleModalVisibility } from "./actions";
export { CancelableAlert, type CancelableAlertProps } from "./components/CancelableAlert";
export {
  type LoadingCover,
  openResourceLoadingModal,
  withLoadingModal,
  withResourceLoadingModal,
} from "./loadingCover";
export { modalsReducer } from "./reducer";
export { selectIsModalVisible, selectWasModalOpened } from "./selectors";
export type { ModalRecord, ModalsState } from "./types";

export { markModalAsOpened, resetModalsState, toggleModalVisibility } from "./actions";
export { CancelableAlert } from "./components/CancelableAlert";
export { type LoadingCover, withLoadingModal, withResourceLoadingModal } from "./loadingCover";
export { modalsReducer } from "./reducer";
export { selectIsModalVisible, selectWasModalOpened } from "./selectors";

export { bottomScreenModalOptions, centeredScreenModalOptions, fullScreenModalOptions } from "./constants";
export {
  BottomScreenModal,
  type BottomScreenModalProps,
  CenteredScreenModal,
  type CenteredScreenModalProps,
  FullscreenScreenModal,
  type FullscreenScreenModalProps,
} from "./containers";
export { ScreenModal, type ScreenModalProps } from "./ScreenModal";

export { bottomScreenModalOptions, centeredScreenModalOptions, fullScreenModalOptions } from "./constants";
export { BottomScreenModal, CenteredScreenModal, FullscreenScreenModal } from "./containers";
export { ScreenModal } from "./ScreenModal";

export { AnimatedBottomSheet } from "./AnimatedBottomSheet";
export type { BottomSheetHandle, SheetAnimationConfig } from "./types";
export { useInertProps } from "./useInertProps";

export { AnimatedBottomSheet } from "./AnimatedBottomSheet";
export type { AnimatedBottomSheetProps, BottomSheetHandle, SheetAnimationConfig } from "./types";
export { useInertProps } from "./useInertProps";

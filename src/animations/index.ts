export { defaultRunTimingAnimationConfig, runTiming } from "./runTiming";
export { type TransparentHeaderOptions, useAnimatedTransparentHeader } from "./useAnimatedTransparentHeader";

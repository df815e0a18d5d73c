export { defaultRunTimingAnimationConfig, runTiming } from "./runTiming";
export { useAnimatedTransparentHeader } from "./useAnimatedTransparentHeader";

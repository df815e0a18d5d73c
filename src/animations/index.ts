export { defaultRunTimingAnimationConfig, runTiming } from "./runTiming";

import { Easing, type SharedValue, type WithTimingConfig, withTiming } from "react-native-reanimated";

export const defaultRunTimingAnimationConfig: WithTimingConfig = {
  duration: 200,
  easing: Easing.out(Easing.cubic),
};

/**
 * Runs a value once from start to end and answers it. Call it once for each mounted view, with a clock of its own:
 * `useState(() => runTiming(makeMutable(0), 0, 1))`. The value can stand directly in an animated view's style.
 */
export function runTiming(
  clock: SharedValue<number>,
  from: number,
  to: number,
  config: WithTimingConfig = defaultRunTimingAnimationConfig,
): SharedValue<number> {
  clock.value = from;
  clock.value = withTiming(to, config);
  return clock;
}

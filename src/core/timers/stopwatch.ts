import { useCallback, useEffect, useReducer } from "react";

const STEP = 1000;

interface StopwatchState {
  running: boolean;
  time: number;
  startedAt: number;
}

type Step = { type: "START" | "STOP"; now: number } | { type: "INCREMENT_TIME" };

/** Shows whole seconds while running and the exact time once stopped. */
export function stopwatchReducer(state: StopwatchState, step: Step): StopwatchState {
  switch (step.type) {
    case "START":
      return { running: true, time: 0, startedAt: step.now };
    case "INCREMENT_TIME":
      return { ...state, time: state.time + STEP };
    case "STOP":
      return state.running ? { ...state, running: false, time: step.now - state.startedAt } : state;
  }
}

export interface Stopwatch {
  /** Milliseconds. */
  time: number;
  start: () => void;
  stop: () => void;
}

export function useStopwatch(): Stopwatch {
  const [{ running, time, startedAt }, dispatch] = useReducer(stopwatchReducer, {
    running: false,
    time: 0,
    startedAt: 0,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new start sets the timer anew
  useEffect(() => {
    if (!running) {
      return;
    }
    const timer = setInterval(() => dispatch({ type: "INCREMENT_TIME" }), STEP);
    return () => clearInterval(timer);
  }, [running, startedAt]);

  const start = useCallback(() => dispatch({ type: "START", now: performance.now() }), []);
  const stop = useCallback(() => dispatch({ type: "STOP", now: performance.now() }), []);
  return { time, start, stop };
}

import { useCallback, useEffect, useState } from "react";
import { now } from "../config";

const SECOND = 1000;

interface CountdownState {
  isRunning: boolean;
  secondsLeft: number;
  lastTick: number;
}

/** Counts the time that has really passed: timers are held while the app is in the background. */
export function tick(state: CountdownState, now: number): CountdownState {
  const elapsed = Math.max(1, Math.round((now - state.lastTick) / SECOND));
  const secondsLeft = Math.max(0, state.secondsLeft - elapsed);
  return { isRunning: secondsLeft > 0, secondsLeft, lastTick: now };
}

export interface Countdown {
  secondsLeft: number;
  start: () => void;
  /** Keeps the seconds that are left; the next start counts from the full value again. */
  pause: () => void;
  stop: () => void;
}

export function useCountdown(seconds: number): Countdown {
  const [state, setState] = useState<CountdownState>(() => ({
    isRunning: false,
    secondsLeft: 0,
    lastTick: now(),
  }));

  useEffect(() => {
    if (!state.isRunning) {
      return;
    }
    const timer = setTimeout(() => setState(tick(state, now())), SECOND);
    return () => clearTimeout(timer);
  }, [state]);

  const start = useCallback(
    () => setState({ isRunning: seconds > 0, secondsLeft: seconds, lastTick: now() }),
    [seconds],
  );
  const pause = useCallback(() => setState((current) => ({ ...current, isRunning: false })), []);
  const stop = useCallback(
    () => setState((current) => ({ ...current, isRunning: false, secondsLeft: 0 })),
    [],
  );

  return { secondsLeft: state.secondsLeft, start, pause, stop };
}

import { createContext, type ReactNode, useContext, useMemo } from "react";
import { useCountdown } from "./countdown";

/** A new code may be asked for after this many seconds. */
const OTP_SECONDS = 60;

interface OtpTimer {
  secondsLeft: number;
  start: () => void;
  stop: () => void;
  isTimerRunning: boolean;
}

const idleTimer: OtpTimer = {
  secondsLeft: 0,
  start: () => undefined,
  stop: () => undefined,
  isTimerRunning: false,
};

export const OtpTimerContext = createContext<OtpTimer>(idleTimer);

/** Lets code outside components reach the same countdown. */
let currentTimer = idleTimer;

/** Holds the one countdown that keeps every screen from sending codes too often. */
export function TimersProvider({ children }: { children?: ReactNode }) {
  const { secondsLeft, start, stop } = useCountdown(OTP_SECONDS);
  const timer = useMemo(
    () => ({ secondsLeft, start, stop, isTimerRunning: secondsLeft !== 0 }),
    [secondsLeft, start, stop],
  );
  currentTimer = timer;
  return <OtpTimerContext.Provider value={timer}>{children}</OtpTimerContext.Provider>;
}

export const useShouldBlockOTPSend = (): boolean => useContext(OtpTimerContext).isTimerRunning;
export const useStartOTPTimer = (): (() => void) => useContext(OtpTimerContext).start;
export const useGetOTPTimerSeconds = (): number => useContext(OtpTimerContext).secondsLeft;

export const startOTPTimer = (): void => currentTimer.start();
export const stopOTPTimer = (): void => currentTimer.stop();

/*
 * Defines the messages with which the score connection reports data, success and failure to the
 * store.
 */
import type { CricketMatchesData } from "../types";

export const CricketWidgetActions = {
  SET_DATA: "CRICKET_WIDGET/SET_DATA",
  SET_CONNECTED: "CRICKET_WIDGET/SET_CONNECTED",
  SET_ERROR: "CRICKET_WIDGET/SET_ERROR",
} as const;

export const setCricketWidgetData = (data: CricketMatchesData) => ({
  type: CricketWidgetActions.SET_DATA,
  data,
});
export const setConnected = () => ({ type: CricketWidgetActions.SET_CONNECTED });
export const setError = () => ({ type: CricketWidgetActions.SET_ERROR });

/**
 * Derived from the creators, so a new creator must be added here before the reducer can narrow to
 * its type.
 */
export type CricketWidgetAction = ReturnType<
  typeof setCricketWidgetData | typeof setConnected | typeof setError
>;

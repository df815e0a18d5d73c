import { alerts } from "src/platform/alerts";
import { call } from "typed-redux-saga";
import { getI18n } from "../i18n";
import type { Translator } from "../i18n/types";
import { AppErrorName } from "./errors";

/** What a screen tells people about an error. */
export function createGenericMessageFromError(i18n: Translator, error?: unknown): string {
  switch (error instanceof Error ? error.name : undefined) {
    case AppErrorName.NETWORK:
      return i18n._("Please check your internet/network connection and try again.");
    case AppErrorName.TIMEOUT:
      return i18n._("The operation timed out. Please try again.");
    case AppErrorName.SERVER:
      return i18n._("We're having some problems right now. Please try again later.");
    default:
      return i18n._("We encountered an unknown error. Retrying might resolve the problem.");
  }
}

export function* showGenericErrorAlert(title: string, error?: unknown) {
  const { i18n } = yield* call(getI18n);
  yield* call(alerts.alert, title, createGenericMessageFromError(i18n, error));
}

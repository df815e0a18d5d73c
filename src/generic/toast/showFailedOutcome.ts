import type { Outcome } from "src/api/command";
import { _ } from "src/core";
import { Toast } from "./Toast";

const READING_TIME = 6000;

/** Says that a change was not made, in the feature's words, or that nobody knows whether it was. */
export function showFailedOutcome({ status }: Outcome<unknown>, refusal: string): void {
  const isUnknown = status === "unknown";
  Toast.show({
    type: isUnknown ? "warning" : "error",
    text1: _("Oops!"),
    text2: isUnknown
      ? _("The connection broke off, and we don't know whether this was done. Please look again in a moment.")
      : refusal,
    visibilityTime: READING_TIME,
  });
}

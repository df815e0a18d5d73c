import { _, ErrorTracker, leftToRight } from "src/core";
import { alerts } from "src/platform/alerts";
import { links } from "src/platform/links";
import { call, type SagaGenerator } from "typed-redux-saga";

/** A tablet may have no app for calls or messages: its user gets the number to dial elsewhere. */
export function* openNumber(scheme: "tel" | "sms", number: string): SagaGenerator<void> {
  try {
    yield* call(links.open, `${scheme}:${number}`);
  } catch (error) {
    ErrorTracker.captureException(error, { errorSource: "contactActions" });
    alerts.alert(leftToRight(number), _("No app on this device can open this number."));
  }
}

import { ErrorTracker } from "src/core";
import { analytics } from "src/platform/analytics";
import { engagement } from "src/platform/engagement";
import { put, type SagaGenerator } from "typed-redux-saga";
import { v4 as createUUID } from "uuid";
import { addDebugEvent } from "../actions";
import { ALLOW_ANALYTICS_DEBUG } from "../debug/constants";
import { getIsTrackingSessionActive } from "../presence";
import { isGiven } from "../records/values";
import type { EventParameters } from "../types";

const CONTROL_KEYS: readonly string[] = [
  "skipUserLocationTracking",
  "categoryID",
  "includeCurrentSearchParams",
];

/** What the services receive: texts only, under the names that they know. */
function toTextParameters(composed: EventParameters): Record<string, string> {
  const texts: Record<string, string> = {};
  for (const [name, value] of Object.entries(composed)) {
    if (isGiven(value) && !CONTROL_KEYS.includes(name)) {
      texts[name] = String(value);
    }
  }
  return texts;
}

/** Hands an event to the services that count; none is waited for. */
export function* trackAnalyticsEvent(eventName: string, composed: EventParameters): SagaGenerator<void> {
  const texts = toTextParameters(composed);
  const parameters = {
    ...texts,
    event_id: texts.event_id ?? createUUID(),
    engagement_flag: String(getIsTrackingSessionActive()),
  };
  try {
    analytics.logEvent(eventName, parameters);
    if (ALLOW_ANALYTICS_DEBUG) {
      yield* put(addDebugEvent({ eventName, parameters }));
    }
    engagement.trackEvent(eventName, parameters);
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

import type { ReadableAd } from "src/domain";
import type { EventName } from "./eventNames";

export type ParameterValue = string | number | boolean | readonly (string | number)[] | null | undefined;
export type EventParameters = Readonly<Record<string, ParameterValue>>;

/** What a person did or saw. */
export interface TrackedEvent {
  event: EventName;
  parameters?: EventParameters;
  /** Values read from the store when the event is tracked, by parameter name. */
  selectors?: Readonly<Record<string, (state: never) => ParameterValue>>;
}

/** An ad, or as much of it as is known. */
export type TrackedAd = ReadableAd;

export type TrackEventAction = {
  type: string;
  trackedEvent: TrackedEvent;
  extraParams?: EventParameters;
};

export type TrackAdEventAction = TrackEventAction & { ad: TrackedAd };

/** An event as analytics received it. */
export interface DebugEvent {
  eventName: string;
  parameters: Readonly<Record<string, string>>;
}

declare module "src/core/state/types" {
  interface RootState {
    analyticsDebug: { events: readonly DebugEvent[] };
  }
}

import type { Ad } from "src/domain";
import type { EventName } from "./eventNames";

type ParameterValue = string | number | boolean | readonly string[] | null | undefined;
export type EventParameters = Readonly<Record<string, ParameterValue>>;

/** What a person did or saw. */
export interface TrackedEvent {
  event: EventName;
  parameters?: EventParameters;
  /** Values read from the store when the event is tracked, by parameter name. */
  selectors?: Readonly<Record<string, (state: never) => ParameterValue>>;
}

export type TrackEventAction = {
  type: string;
  trackedEvent: TrackedEvent;
  extraParams?: EventParameters;
};

export type TrackAdEventAction = TrackEventAction & { ad: Ad };

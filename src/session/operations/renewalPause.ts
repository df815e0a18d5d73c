import { ErrorTracker } from "src/core";
import { SessionErrorKey } from "../constants";
import type { SessionError } from "../errors";

const LONGEST_PAUSE = 60_000;
/** Somebody waits for the answer to a request. */
const LONGEST_PAUSE_FOR_REQUESTS = 5000;

const unanswered: readonly SessionErrorKey[] = [SessionErrorKey.NETWORK, SessionErrorKey.TIMEOUT];

let failures = 0;
let pauseEnd = 0;
let pauseEndForRequests = 0;

/** Each failure in a row doubles the pause; chance keeps the phones apart that failed together. An outage is reported once. */
export function pauseRenewalsAfter(error: SessionError): void {
  if (failures > 0) {
    ErrorTracker.disregard(error);
  }
  failures += 1;
  const pause = Math.min(1000 * 2 ** failures, LONGEST_PAUSE) * (0.5 + Math.random() / 2);
  const demanded = Number(error.extra.httpResponseRetryAfter ?? 0) * 1000;
  // The pause spares a server that is overloaded. One that was not reached at all needs none, and the person waits.
  const pauseForRequests = unanswered.includes(error.name) ? 0 : Math.min(pause, LONGEST_PAUSE_FOR_REQUESTS);
  pauseEnd = performance.now() + Math.max(pause, demanded);
  pauseEndForRequests = performance.now() + Math.max(pauseForRequests, demanded);
}

export function endRenewalPause(): void {
  failures = 0;
  pauseEnd = 0;
  pauseEndForRequests = 0;
}

/** Whether to leave the identity server alone for now. */
export const areRenewalsPaused = ({ forRequest }: { forRequest: boolean }): boolean =>
  performance.now() < (forRequest ? pauseEndForRequests : pauseEnd);

export const areRenewalsFailing = (): boolean => failures > 0;

import isEqual from "fast-deep-equal";
import type { Task } from "redux-saga";
import { AppErrorName, ErrorTracker, isLostConnection, now, TolvikChallengeError } from "src/core";
import { call, delay, join, type SagaGenerator, spawn } from "typed-redux-saga";

/** Something that changes a record of the marketplace. */
export interface Command<Result> {
  /** What it changes, such as "favorite/1203": two commands on the same never run side by side. */
  readonly subject: string;
  /** What tells this change of the subject from another one, such as the wanted price. */
  readonly content?: unknown;
  send(): SagaGenerator<Result>;
  /**
   * Reads the marketplace's records: what `send` would have answered when the change is there, else null. What is created
   * anew is told from older records by the time of its first sending, in milliseconds. Absent where no record tells.
   */
  look?(firstSentAt: number): SagaGenerator<Result | null>;
}

export type Outcome<Result> =
  | { readonly status: "done"; readonly result: Result }
  /** Nothing has changed, either because the marketplace said no or because nothing reached it. */
  | { readonly status: "refused"; readonly error: unknown }
  /** The answer got lost, and nobody could say since whether the change was made. */
  | { readonly status: "unknown"; readonly error: unknown };

interface Sent {
  readonly content: unknown;
  readonly task: Task;
}

/** The change of each subject that was asked for last. */
const latest = new Map<string, Sent>();

interface Doubt {
  readonly content: unknown;
  readonly firstSentAt: number;
}

/** Changes whose request or answer got lost, by their subject: the next press looks before it sends anything. */
const doubts = new Map<string, Doubt>();

/** The marketplace decided against the change. Any other failure may hide one that was made, now or before. */
const REFUSALS: readonly string[] = [
  AppErrorName.INPUT,
  AppErrorName.AUTH_REQUIRED,
  AppErrorName.ACCESS_DENIED,
  AppErrorName.UNPROCESSABLE_ENTITY,
];

const isRefusal = (error: unknown): boolean =>
  error instanceof TolvikChallengeError || (error instanceof Error && REFUSALS.includes(error.name));

const PAUSES_BETWEEN_LOOKS = [500, 1500, 4000];

/** Looks until the marketplace answers. A request that was cut off may still arrive, so its first "no" is asked once more. */
function* findOut<Result>(
  { look }: Command<Result>,
  firstSentAt: number,
  wasCutOff: boolean,
): SagaGenerator<Outcome<Result>> {
  if (!look) {
    return { status: wasCutOff ? "unknown" : "refused", error: null };
  }
  let failure: unknown;
  let saidNo = !wasCutOff;
  for (const pause of PAUSES_BETWEEN_LOOKS) {
    try {
      const result = yield* call(look, firstSentAt);
      if (result !== null) {
        return { status: "done", result };
      }
      if (saidNo) {
        return { status: "refused", error: null };
      }
      saidNo = true;
    } catch (error) {
      failure = error;
    }
    yield* delay(pause);
  }
  return { status: "unknown", error: failure };
}

function* sendOrFindOut<Result>(command: Command<Result>): SagaGenerator<Outcome<Result>> {
  const { subject, content } = command;
  const doubt = doubts.get(subject);
  const isRepeated = command.look !== undefined && doubt !== undefined && isEqual(doubt.content, content);
  const firstSentAt = isRepeated ? doubt.firstSentAt : now();
  if (isRepeated) {
    const earlier = yield* findOut(command, firstSentAt, false);
    if (earlier.status === "unknown") {
      return earlier;
    }
    doubts.delete(subject);
    if (earlier.status === "done") {
      return earlier;
    }
  }
  try {
    return { status: "done", result: yield* call(command.send) };
  } catch (error) {
    ErrorTracker.captureException(error);
    if (isRefusal(error)) {
      return { status: "refused", error };
    }
    const wasCutOff = isLostConnection(error);
    const outcome = yield* findOut(command, firstSentAt, wasCutOff);
    if (outcome.status === "done") {
      return outcome;
    }
    if (wasCutOff || outcome.status === "unknown") {
      doubts.set(subject, { content, firstSentAt });
    }
    return { ...outcome, error };
  }
}

/**
 * Makes one change, once, however often it is asked for, and tells what the marketplace holds afterwards also when the
 * answer got lost. It goes on when its caller is cancelled; whoever asks for the same meanwhile gets the same outcome.
 * Different changes of one subject are made in their order, so that the last one stands.
 */
export function* runCommand<Result>(command: Command<Result>): SagaGenerator<Outcome<Result>> {
  const { subject, content } = command;
  const asked = latest.get(subject);
  const earlier = asked?.task.isRunning() ? asked : null;
  if (earlier && isEqual(earlier.content, content)) {
    return (yield* join(earlier.task)) as Outcome<Result>;
  }
  const task = yield* spawn(function* () {
    if (earlier) {
      yield* join(earlier.task);
    }
    return yield* call(sendOrFindOut, command);
  });
  latest.set(subject, { content, task });
  const forget = () => latest.get(subject)?.task === task && latest.delete(subject);
  task.toPromise().then(forget, forget);
  return (yield* join(task)) as Outcome<Result>;
}

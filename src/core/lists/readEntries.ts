import {
  array,
  fallback,
  type GenericSchema,
  getDotPath,
  type InferOutput,
  optional,
  pipe,
  safeParse,
  transform,
  unknown,
} from "valibot";
import { AppError, AppErrorName } from "../errors/errors";
import { ErrorTracker } from "../errors/errorTracker";

/**
 * Reads a list that comes from outside, entry by entry. What can't be read is left out and reported once for the whole
 * list, so that one spoilt record costs nothing but itself.
 */
export function readEntries<Schema extends GenericSchema>(
  schema: Schema,
  entries: readonly unknown[],
): InferOutput<Schema>[] {
  const results = entries.map((entry) => safeParse(schema, entry));
  const issues = results.flatMap((result) => (result.success ? [] : result.issues.slice(0, 1)));
  if (issues[0]) {
    // The issue's own message would quote the value, which may be somebody's message or address.
    const field = getDotPath(issues[0]) ?? "the entry itself";
    ErrorTracker.captureException(
      new AppError(`A list holds entries that can't be read: ${field} is no ${issues[0].expected}`, {
        name: AppErrorName.DECODE,
        extra: { unreadableEntries: issues.length, allEntries: entries.length },
      }),
    );
  }
  return results.flatMap((result) => (result.success ? [result.output] : []));
}

/** Such a list as part of an answer. */
export const entriesOf = <Schema extends GenericSchema>(schema: Schema) =>
  pipe(
    array(unknown()),
    transform((entries) => readEntries(schema, entries)),
  );

/** Of a field that its record can do without: when it can't be read, it counts as absent. */
export const ifReadable = <Schema extends GenericSchema>(schema: Schema) =>
  fallback(optional(schema), undefined);

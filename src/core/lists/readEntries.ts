import {
  array,
  fallback,
  type GenericSchema,
  getDotPath,
  type InferOutput,
  nullish,
  parse,
  pipe,
  transform,
  unknown,
  ValiError,
} from "valibot";
import { AppError, AppErrorName } from "../errors/errors";
import { ErrorTracker } from "../errors/errorTracker";

/** A schema's own message would quote the value, which may be somebody's message or address. */
function describe(error: unknown): string {
  const issue = error instanceof ValiError ? error.issues[0] : undefined;
  return issue ? `${getDotPath(issue) ?? "the entry"} is no ${issue.expected}` : String(error);
}

/**
 * Reads a list that comes from outside, entry by entry. An entry for which `read` throws is left out, and all of them are
 * reported at once: a spoilt record costs nothing but itself.
 */
export function readEach<Entry, Value>(entries: readonly Entry[], read: (entry: Entry) => Value): Value[] {
  const errors: unknown[] = [];
  const values = entries.flatMap((entry) => {
    try {
      return [read(entry)];
    } catch (error) {
      errors.push(error);
      return [];
    }
  });
  if (errors.length > 0) {
    const message = `A list holds entries that can't be read: ${describe(errors[0])}`;
    const extra = { unreadableEntries: errors.length, allEntries: entries.length };
    ErrorTracker.captureException(new AppError(message, { name: AppErrorName.DECODE, extra }));
  }
  return values;
}

/** Such a list as part of a schema. */
export const entriesOf = <Schema extends GenericSchema>(schema: Schema) =>
  pipe(
    array(unknown()),
    transform((entries): InferOutput<Schema>[] => readEach(entries, (entry) => parse(schema, entry))),
  );

/** A field that its record can do without: null stays null, and what can't be read counts as absent. */
export const ifReadable = <Schema extends GenericSchema>(schema: Schema) =>
  fallback(nullish(schema), undefined);

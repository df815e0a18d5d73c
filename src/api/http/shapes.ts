import { AppError, AppErrorName, readEach } from "src/core";
import { type GenericSchema, parse } from "valibot";

export const wrongShape = (error?: unknown) =>
  new AppError("The answer has the wrong shape", { name: AppErrorName.DECODE, error });

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** What screens find again by its identifier; without one they would wait for it. */
export const isIdentified = (value: unknown): boolean =>
  isRecord(value) && typeof value.externalID === "string" && value.externalID !== "";

/** The list's entries that fit the schema; a decode error when it is no list. */
export function readList<Entry>(answer: unknown, entry: GenericSchema): Entry[] {
  if (!Array.isArray(answer)) {
    throw wrongShape();
  }
  return readEach(answer, (given) => parse(entry, given) as Entry);
}

export const isListOfRecords = (value: unknown): boolean => Array.isArray(value) && value.every(isRecord);

/** The answer, when it passes the test; else a decode error, so that nothing of it is kept. */
export async function expectShape<Answer>(
  request: Promise<Answer>,
  hasShape: (answer: unknown) => boolean,
): Promise<Answer> {
  const answer = await request;
  if (!hasShape(answer)) {
    throw wrongShape();
  }
  return answer;
}

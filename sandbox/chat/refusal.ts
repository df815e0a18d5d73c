import type { ErrorDTO } from "src/chatsdk/types";
import { isRecord } from "../isRecord.ts";

export class Refusal extends Error {
  readonly data: { code: string };

  constructor(code: string, message: string) {
    super(message);
    this.data = { code };
  }

  static from(error: unknown): Refusal {
    if (error instanceof Refusal) {
      return error;
    }
    console.error(error);
    return new Refusal("server_error", "Something went wrong");
  }

  toDTO(): ErrorDTO {
    return { message: this.message, data: this.data };
  }
}

export function check(condition: unknown, message: string): asserts condition {
  if (!condition) {
    throw new Refusal("bad_request", message);
  }
}

export function found<Value>(value: Value | undefined, what: string): Value {
  if (value === undefined) {
    throw new Refusal("resource_not_found", `${what} was not found`);
  }
  return value;
}

export type Fields = Record<string, unknown>;

const createReader =
  <Value>(kind: string, fits: (value: unknown) => value is Value) =>
  (fields: Fields, name: string): Value => {
    const value = fields[name];
    check(fits(value), `${name} must be ${kind}`);
    return value;
  };

export const readText = createReader(
  "a text",
  (value): value is string => typeof value === "string" && value !== "",
);
export const readFlag = createReader("true or false", (value) => typeof value === "boolean");
export const readNumber = createReader("a number", (value): value is number => Number.isFinite(value));
export const readWhole = createReader(
  "a whole number",
  (value): value is number => Number.isSafeInteger(value) && Number(value) >= 0,
);
export const readFields = createReader("an object", isRecord);
export const readRecords = createReader(
  "a list of objects",
  (value): value is Fields[] => Array.isArray(value) && value.every(isRecord),
);
export const readTexts = createReader(
  "a list of texts",
  (value): value is string[] => Array.isArray(value) && value.every((item) => typeof item === "string"),
);

export function readChoice<const Choice extends string>(
  fields: Fields,
  name: string,
  choices: readonly Choice[],
): Choice {
  const choice = choices.find((candidate) => candidate === fields[name]);
  check(choice, `${name} must be one of ${choices.join(", ")}`);
  return choice;
}

/** A field may be missing, but not null. */
export const optional = <Value>(
  read: (fields: Fields, name: string) => Value,
  fields: Fields,
  name: string,
) => (fields[name] === undefined ? undefined : read(fields, name));

import { refuse } from "./errors.ts";

export type Json = Record<string, unknown>;

/** The value as a record that has no other keys than these. */
export function readRecord(value: unknown, where: string, allowed?: readonly string[]): Json {
  if (typeof value !== "object" || value === null || Array.isArray(value)) {
    return refuse(`[${where}] must be an object`);
  }
  const unknown = allowed && Object.keys(value).find((key) => !allowed.includes(key));
  return unknown === undefined ? (value as Json) : refuse(`unknown key [${unknown}] in [${where}]`);
}

/** A record with a single key, which names something. */
export function readNamed(value: unknown, where: string): [name: string, value: unknown] {
  const [entry, ...others] = Object.entries(readRecord(value, where));
  return entry === undefined || others.length > 0 ? refuse(`[${where}] must have exactly one key`) : entry;
}

export function readInteger(value: unknown, where: string, fallback: number): number {
  if (value === undefined) {
    return fallback;
  }
  return Number.isInteger(value) && Number(value) >= 0
    ? Number(value)
    : refuse(`[${where}] must be a whole number of at least 0`, "illegal_argument_exception");
}

export function readText(value: unknown, where: string): string {
  return typeof value === "string" ? value : refuse(`[${where}] must be a text`);
}

export const readList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);

import { escapeRegex, PHONE_MARKER } from "src/core";

type Parts = Readonly<Record<string, unknown>>;

const EMAIL = /^\S+@\S+$/;
/** One that was taken out before is sent as the marker. */
const PHONE_NUMBER = `(?:${escapeRegex(PHONE_MARKER)}|[\\d٠-٩\\s+().-]+)`;

/** The marketplace cuts spaces at the ends, turns numbers into texts and back, and keeps e-mail addresses in small letters. */
function asKept(value: unknown): string {
  const text = String(value ?? "").trim();
  return EMAIL.test(text) ? text.toLowerCase() : text;
}

/** For these it keeps nothing. The text "0" is an answer: a studio has no rooms. */
const isNothing = (value: unknown): boolean => value === 0 || value === false || asKept(value) === "";

function isSameText(held: string, sent: string): boolean {
  const pattern = held.split(PHONE_MARKER).map(escapeRegex).join(PHONE_NUMBER);
  return held === sent || (held.includes(PHONE_MARKER) && new RegExp(`^${pattern}$`).test(sent));
}

const hasParts = (value: unknown): value is object => typeof value === "object" && value !== null;

function partsOf(value: unknown): Parts {
  if (Array.isArray(value)) {
    return { ...value.filter((one) => !isNothing(one)) };
  }
  return hasParts(value) ? { ...value } : { 0: value };
}

function isSame(held: unknown, sent: unknown): boolean {
  if (hasParts(held) || hasParts(sent)) {
    const [ones, others] = [partsOf(held), partsOf(sent)];
    return Object.keys({ ...ones, ...others }).every((key) => isSame(ones[key], others[key]));
  }
  return (isNothing(held) && isNothing(sent)) || isSameText(asKept(held), asKept(sent));
}

/**
 * Whether a record of the marketplace holds all that was sent. Of an edit only that counts which it changes in the record
 * `before` it: others may have changed the rest since.
 */
export function holds(record: object, sent: object, before?: object): boolean {
  const [held, old] = [record as Parts, before as Parts | undefined];
  return Object.entries(sent).every(
    ([key, value]) => isSame(held[key], value) || (old && isSame(old[key], value)),
  );
}

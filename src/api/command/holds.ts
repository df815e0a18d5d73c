import { escapeRegex, PHONE_MARKER } from "src/core";

type Parts = Readonly<Record<string, unknown>>;

const EMAIL = /^\S+@\S+$/;
const PHONE_CHARACTERS = "[\\d٠-٩\\s+().-]+?";

/** The marketplace cuts spaces at the ends, turns numbers into texts and back, and keeps e-mail addresses in small letters. */
function asKept(value: unknown): string {
  const text = String(value ?? "").trim();
  return EMAIL.test(text) ? text.toLowerCase() : text;
}

/** For these it keeps nothing. The text "0" is an answer: a studio has no rooms. */
const isNothing = (value: unknown): boolean => value === 0 || value === false || asKept(value) === "";

/** Phone numbers are taken out of what is held. One that was taken out before is sent as the marker. */
function isSameText(held: string, sent: string): boolean {
  if (held === sent || !held.includes(PHONE_MARKER)) {
    return held === sent;
  }
  const [start = "", ...others] = held.split(PHONE_MARKER).map(escapeRegex);
  // What a look-ahead has found is not tried again, which would take minutes where there are many numbers.
  const numbers = others.map((text, index) => {
    const end = index === others.length - 1 ? "$" : "";
    return `(?=(${PHONE_CHARACTERS}${text}${end}))\\${index + 1}`;
  });
  return new RegExp(`^${start}${numbers.join("")}`).test(sent.replaceAll(PHONE_MARKER, "0"));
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

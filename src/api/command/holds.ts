import { PHONE_MARKER, withoutDictationMark } from "src/core";

type Parts = Readonly<Record<string, unknown>>;

const EMAIL = /^[^\s@]+@[^\s@]+$/;
const PHONE_NUMBER = /^[\d٠-٩\s+().-]+$/;

/** The app takes the mark of dictation out as it sends. The marketplace cuts spaces at the ends, turns numbers into texts and back, and keeps e-mail addresses in small letters. */
function asKept(value: unknown): string {
  const text = withoutDictationMark(String(value ?? "")).trim();
  return EMAIL.test(text) ? text.toLowerCase() : text;
}

/** For these it keeps nothing. The text "0" is an answer: a studio has no rooms. */
const isNothing = (value: unknown): boolean => value === 0 || value === false || asKept(value) === "";

/** Phone numbers are taken out of what is held. One that was taken out before is sent as the marker. */
function isSameText(held: string, sent: string): boolean {
  const [start = "", ...others] = held.split(PHONE_MARKER);
  const last = others.pop();
  if (last === undefined || !sent.startsWith(start)) {
    return held === sent;
  }
  let rest = sent.slice(start.length).replaceAll(PHONE_MARKER, "0");
  for (const text of others) {
    const end = rest.indexOf(text, 1);
    if (!PHONE_NUMBER.test(rest.slice(0, Math.max(end, 0)))) {
      return false;
    }
    rest = rest.slice(end + text.length);
  }
  return rest.endsWith(last) && PHONE_NUMBER.test(rest.slice(0, rest.length - last.length));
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

type Content = Readonly<Record<string, unknown>>;

const isContent = (value: unknown): value is Content =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** The marketplace cuts spaces at the ends, turns numbers into texts and back, and keeps nothing for what is empty. */
function asKept(value: unknown): string | null {
  const text = String(value ?? "").trim();
  return ["", "0", "false"].includes(text) ? null : text;
}

function isSame(held: unknown, sent: unknown): boolean {
  if (Array.isArray(held) || Array.isArray(sent)) {
    const [ones, others] = [held, sent].map((value) =>
      (Array.isArray(value) ? value : [value]).filter(asKept),
    );
    return (
      ones?.length === others?.length && Boolean(ones?.every((one, index) => isSame(one, others?.[index])))
    );
  }
  if (isContent(held) || isContent(sent)) {
    const [one, other] = [held, sent].map((value) => (isContent(value) ? value : { "": value }));
    return Object.keys({ ...one, ...other }).every((key) => isSame(one?.[key], other?.[key]));
  }
  return asKept(held) === asKept(sent);
}

const wordsOf = (text: unknown) =>
  String(text ?? "")
    .split(/\s+/)
    .filter(Boolean);

/** Whether a text is what is left of another one, without its phone numbers for instance. */
function isCleaned(held: unknown, sent: unknown): boolean {
  const [left, words] = [new Set(wordsOf(held)), wordsOf(sent)];
  return words.filter((word) => left.has(word)).length * 2 > words.length;
}

interface Circumstances {
  /** The record on which an edit rests: what it left as it was may have been changed by others since. */
  readonly before?: object;
  /** Texts out of which the marketplace takes what it doesn't allow. */
  readonly cleaned?: readonly string[];
}

/** Whether a record of the marketplace holds all that was sent. */
export function holds(record: object, sent: object, { before, cleaned = [] }: Circumstances = {}): boolean {
  const [held, old] = [record as Content, before as Content | undefined];
  return Object.entries(sent).every(([key, value]) => {
    const isUntouched = old !== undefined && isSame(old[key], value);
    const isAsBefore = old !== undefined && isSame(held[key], old[key]);
    return (
      isUntouched ||
      isSame(held[key], value) ||
      (cleaned.includes(key) && !isAsBefore && isCleaned(held[key], value))
    );
  });
}

type PlainRecord = Record<string, unknown>;

function isRecord(value: unknown): value is PlainRecord {
  if (typeof value !== "object" || value === null) {
    return false;
  }
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

function mergeField(current: unknown, incoming: unknown): unknown {
  if (incoming === undefined) {
    return current;
  }
  if (Array.isArray(current)) {
    return current.concat(incoming);
  }
  return isRecord(current) && isRecord(incoming) ? mergeRecords(current, incoming) : incoming;
}

function mergeRecords(current: PlainRecord, incoming: PlainRecord): PlainRecord {
  const merged = new Map(Object.entries(current));
  for (const [name, value] of Object.entries(incoming)) {
    merged.set(name, mergeField(merged.get(name), value));
  }
  return Object.fromEntries(merged);
}

/** Adds a further page to what is held: lists grow, records merge field by field. */
export function insertOrMerge(current: unknown, incoming: unknown): unknown {
  if (!incoming) {
    return current;
  }
  return current ? mergeField(current, incoming) : incoming;
}

const isSameRecord = (one: unknown, other: unknown): boolean =>
  isRecord(one) && isRecord(other) && one.id !== undefined && one.id === other.id;

/** What a creation leaves: a new item goes in front of a list, to which a refresh may have brought it before. */
export function insertCreated(current: unknown, created: unknown): unknown {
  if (!created) {
    return current;
  }
  return Array.isArray(current) && !Array.isArray(created)
    ? [created, ...current.filter((held) => !isSameRecord(held, created))]
    : created;
}

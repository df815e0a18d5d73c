export type Path = readonly (string | number)[];

/** One field of one answer, and what stands there in its place. */
export interface Change {
  /** Names the answer; see answers.ts. */
  answer: string;
  path: Path;
  kind: Kind;
}

type Kind = "null" | "wrong type" | "empty" | "huge";

export interface Leaf {
  answer: string;
  path: Path;
  text: string;
}

const HUGE_TEXT = "Huge ".repeat(4000);

const spoilers: Record<Kind, (value: unknown) => unknown> = {
  null: () => null,
  "wrong type": (value) => (typeof value === "string" ? { wrong: true } : "wrong"),
  empty(value) {
    if (Array.isArray(value)) {
      return [];
    }
    const blanks: Partial<Record<string, unknown>> = { object: {}, string: "", boolean: false };
    return blanks[typeof value] ?? 0;
  },
  huge: (value) => (typeof value === "string" ? HUGE_TEXT : typeof value === "number" ? 1e300 : value),
};

const isParent = (value: unknown): value is object => typeof value === "object" && value !== null;

/** The value itself and all within it, with their paths. */
function* walk(value: unknown, path: Path = []): Generator<[Path, unknown]> {
  yield [path, value];
  if (isParent(value)) {
    for (const [key, child] of Object.entries(value)) {
      yield* walk(child, [...path, Array.isArray(value) ? Number(key) : key]);
    }
  }
}

const IDENTIFIER = /^(\d+|[\da-f-]{36})$/;

/** The same for each entry of a list, and of a record that is kept by identifier. */
export const shapeOf = (path: Path) =>
  path.map((key) => (IDENTIFIER.test(String(key)) ? "*" : key)).join(".");

/** What a screen chooses its content by: with another value it rightly shows something else. */
const LEADS: readonly (readonly [question: RegExp, field: RegExp])[] = [
  // The following page, and the categories that the home tab shows.
  [/^/, /(^|\.)(next|hasMorePages|PopularCategoriesExternalIDs)(\.|$)/],
  // The ad that a page is about, whose it is, and what similar ads and its packages are found by.
  [
    /^GET \/api\/listing\/\?external_id=/,
    /^(externalID|userExternalID|title|virtualState|(category|location)(\.\*\.(id|externalID))?|geography(\.\w+)?|extraFields(\.price)?)$/,
  ],
  [/^GET \/api\/agency\//, /^externalID$/],
  // The agency that the business tool works for.
  [/^GET \/api\/user\/[^/]+\/agencies/, /^\*(\.(externalID|name))?$/],
  [/^chat load_recent_rooms /, /^rooms$/],
  // Whose chats they are.
  [/^chat session_started$/, /^userXID$/],
  // Whose the ad of a chat is; and one that is gone, or can't be read, costs the chat its names as well.
  [/^POST \/api\/listing\/ /, /^\*(\.(externalID|userExternalID|title))?$/],
  // The place that is searched; and the hits of a section, which goes with its title.
  [/^POST \/search\/_msearch \{"index":"[^"]*locations/, /_source\.externalID$/],
  [/^POST \/search\/_msearch /, /^responses\.\*\.hits(\.hits)?$/],
];

const isLead = (answer: string, path: Path) =>
  LEADS.some(([question, field]) => question.test(answer) && field.test(shapeOf(path)));

export const beginsWith = (path: Path, start: Path) => start.every((key, index) => path[index] === key);

/** Texts and longer numbers, which can be found on the screen. */
export const findLeaves = (answer: string, body: unknown): Leaf[] =>
  [...walk(body)].flatMap(([path, value]) => {
    const text = typeof value === "string" || typeof value === "number" ? String(value).trim() : "";
    return text.length > 3 && text.length < 200 ? [{ answer, path, text }] : [];
  });

/**
 * Every kind of change to every field, once for all entries of a list. The entries take turns, every second one stays
 * sound, so that many changes fit into one start of the app.
 */
export function listChanges(answer: string, body: unknown): Change[] {
  const places = new Map<string, Path[]>();
  for (const [path] of [...walk(body)].slice(1).filter(([one]) => !isLead(answer, one))) {
    const shape = shapeOf(path);
    places.set(shape, [...(places.get(shape) ?? []), path]);
  }
  let turn = 0;
  return [...places.values()].flatMap((paths) => {
    const spoilable = paths.filter((path) => path.every((key) => typeof key !== "number" || key % 2 === 1));
    const candidates = spoilable.length > 0 ? spoilable : paths;
    return (Object.keys(spoilers) as Kind[]).flatMap((kind) => {
      turn += 1;
      const path = candidates[turn % candidates.length] ?? [];
      const value = valueAt(body, path);
      return JSON.stringify(value) === JSON.stringify(spoilers[kind](value)) ? [] : [{ answer, path, kind }];
    });
  });
}

export const valueAt = (body: unknown, path: Path): unknown =>
  path.reduce<unknown>(
    (value, key) => (isParent(value) ? (value as Record<string | number, unknown>)[key] : undefined),
    body,
  );

/** The body with these changes; the given one stays as it is. */
export function spoil(body: unknown, changes: readonly Change[]): unknown {
  const copy = { body: structuredClone(body) };
  for (const { path, kind } of changes) {
    const place = ["body", ...path];
    const parent = valueAt(copy, place.slice(0, -1));
    const key = place.at(-1) ?? "";
    if (isParent(parent) && key in parent) {
      Object.assign(parent, { [key]: spoilers[kind](valueAt(copy, place)) });
    }
  }
  return copy.body;
}

import type { Branch, Branches, Message, MessagePart, PluralCategory } from "../../src/core/i18n/types.ts";

const CATEGORIES = new Set(["zero", "one", "two", "few", "many", "other"]);
const PLURAL = /^([A-Za-z0-9_]+), plural,/;
const NAME = /^[A-Za-z0-9_]+$/;

/** The place behind the brace that closes the one at `start`. */
function findEnd(text: string, start: number): number {
  let depth = 0;
  for (let index = start; index < text.length; index += 1) {
    depth += text[index] === "{" ? 1 : text[index] === "}" ? -1 : 0;
    if (depth === 0) {
      return index + 1;
    }
  }
  throw new Error('a "{" is not closed');
}

function parseBranch(content: string): Branch {
  return content.includes("#") ? content.split(/(#)/).filter(Boolean) : content;
}

function parseBranches(source: string): Branches {
  const branches: Partial<Record<PluralCategory, Branch>> = {};
  let rest = source.trim();
  while (rest) {
    const category = /^(\w+) *\{/.exec(rest);
    if (!category?.[1] || !CATEGORIES.has(category[1])) {
      throw new Error(`"${rest}" should begin with a plural category such as one {…}`);
    }
    const start = category[0].length - 1;
    const end = findEnd(rest, start);
    branches[category[1] as PluralCategory] = parseBranch(rest.slice(start + 1, end - 1));
    rest = rest.slice(end).trim();
  }
  return branches;
}

function parseArgument(content: string): MessagePart {
  const plural = PLURAL.exec(content);
  if (plural?.[1]) {
    return [plural[1], parseBranches(content.slice(plural[0].length))];
  }
  if (!NAME.test(content)) {
    throw new Error(`"{${content}}" is no name`);
  }
  return [content];
}

/** Turns a source message into the form that the app renders, and throws on malformed syntax. */
export function parseMessage(source: string): Message {
  const parts: MessagePart[] = [];
  let position = 0;
  while (position < source.length) {
    const start = source.indexOf("{", position);
    const literal = source.slice(position, start < 0 ? undefined : start);
    if (literal.includes("}")) {
      throw new Error('a "}" has no "{"');
    }
    if (literal) {
      parts.push(literal);
    }
    if (start < 0) {
      break;
    }
    position = findEnd(source, start);
    parts.push(parseArgument(source.slice(start + 1, position - 1)));
  }
  return parts.every((part) => typeof part === "string") ? source : parts;
}

export interface Argument {
  name: string;
  branches: Branches | undefined;
}

export function argumentsOf(message: Message): Argument[] {
  return typeof message === "string"
    ? []
    : message.flatMap((part) => (typeof part === "string" ? [] : [{ name: part[0], branches: part[1] }]));
}

import { escapeRegex } from "src/core";
import { Page } from "./constants";
import type { LinkParameters, LinkPattern, PageMatch, PageRouteTable, PatternGroup } from "./types";

export const group = (name: string, pattern: string): PatternGroup => ({ name, pattern });

/** One of the texts as they stand; without any, nothing matches. */
export const anyOf = (texts: readonly string[]): string =>
  texts.length > 0 ? `(${texts.map(escapeRegex).join("|")})` : "((?!))";

export function buildExpression(pattern: LinkPattern): { groups: PatternGroup[]; expression: string } {
  return {
    groups: pattern.filter((part) => typeof part !== "string"),
    expression: pattern.map((part) => (typeof part === "string" ? part : part.pattern)).join(""),
  };
}

const compiled = new WeakMap<LinkPattern, RegExp>();

function compile(pattern: LinkPattern): RegExp {
  const expression = compiled.get(pattern) ?? new RegExp(buildExpression(pattern).expression, "i");
  compiled.set(pattern, expression);
  return expression;
}

/** The first pattern that matches decides. */
export function pageMatcher(path: string, table: PageRouteTable): PageMatch {
  for (const [page, patterns] of Object.entries(table) as [Page, readonly LinkPattern[]][]) {
    for (const matchedPattern of patterns) {
      const matchResult = compile(matchedPattern).exec(path);
      if (matchResult) {
        return { page, matchResult, matchedPattern };
      }
    }
  }
  return { page: Page.NOT_FOUND };
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function readQuery(path: string): [string, string][] {
  const start = path.indexOf("?");
  if (start < 0) {
    return [];
  }
  return decode(path.slice(start + 1))
    .split("&")
    .filter(Boolean)
    .map((pair) => {
      const [, key = "", value = ""] = /^([^=]*)=?(.*)$/s.exec(pair) ?? [];
      return [decode(key), decode(value)];
    });
}

/** What the path names and what the query adds; the query wins. */
export function parametersExtractor(
  { matchResult, matchedPattern }: PageMatch,
  path: string,
): LinkParameters {
  if (!matchResult || !matchedPattern) {
    return {};
  }
  const ofPath = buildExpression(matchedPattern).groups.flatMap(({ name }, position) => {
    const capture = matchResult[position + 1];
    return capture ? [[name, capture] as const] : [];
  });
  return Object.fromEntries([...ofPath, ...readQuery(path)]);
}

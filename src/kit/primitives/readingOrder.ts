import type { ReactNode } from "react";
import { layoutDirection } from "src/platform/layoutDirection";
import { textOf } from "./textOf";

// In "03 / 123 456" the slash may stand apart; between other numbers it parts two of them.
const DIGIT_GROUPS = /[078٠٧٨][\d٠-٩] \/ [\d٠-٩]{3} ?[\d٠-٩]{3}(?![\d٠-٩])|\+?[\d٠-٩]+(?:[ /-][\d٠-٩]+)*/g;

/** Whether groups of digits are one phone number or amount, as people write them, and no list of sizes or years. */
function isOneNumber(groups: string): boolean {
  const lengths = groups
    .split(/[ /-]+/)
    .map(({ length }) => length)
    .join("");
  return (
    groups.startsWith("+") ||
    // "03 123 456", "70/12 34 56", "961 3 123456", "00961 3 123456"
    /^[35]?[1-3](6|33|222)$/.test(lengths) ||
    // "500 000"
    (/^[1-3]3$/.test(lengths) && /[0٠]{3}$/.test(groups))
  );
}

const ARABIC = /[\u0600-\u06ff]/;

const hasArabic = (text: ReactNode): boolean =>
  typeof text === "string" ? ARABIC.test(text) : Array.isArray(text) && text.some(hasArabic);

/**
 * Among Arabic words the groups of "03 123 456" would stand from right to left, in the Arabic app also in a line without
 * words. Only a mark that overrides the direction also holds for Eastern digits.
 */
export function orderDigitGroups(
  text: ReactNode,
  isArabic = layoutDirection.isRTL || hasArabic(text),
): ReactNode {
  if (Array.isArray(text)) {
    return text.map((part) => orderDigitGroups(part, isArabic));
  }
  return typeof text === "string" && isArabic
    ? text.replace(DIGIT_GROUPS, (groups) => (isOneNumber(groups) ? `\u202d${groups}\u202c` : groups))
    : text;
}

const RIGHT_TO_LEFT_MARK = "\u200f";
const count = (text: string, letters: RegExp) => text.match(letters)?.length ?? 0;
const isMostlyArabic = (text: string) => count(text, /[\u0621-\u064a]/g) > count(text, /[A-Za-z]/g);

/** "Toyota Corolla موديل 2015" is Arabic, however long the name; "I live in بيروت" is not. */
function isArabicAfterName(text: string): boolean {
  const start = text.search(ARABIC);
  const hasWords = /(?<![A-Za-z])[a-z]{2,}(?![A-Za-z])/.test(text.slice(0, start));
  return start > 0 && !hasWords && isMostlyArabic(text.slice(start));
}

const isArabicAfterLatin = (text: string): boolean =>
  /^[^A-Za-z\u0600-\u06ff\u200f]*[A-Za-z]/.test(text) && (isMostlyArabic(text) || isArabicAfterName(text));

function markFurtherLines(part: ReactNode, before?: ReactNode): ReactNode {
  if (Array.isArray(part)) {
    return part.map((inner, index) => markFurtherLines(inner, index > 0 ? part[index - 1] : before));
  }
  if (typeof part !== "string") {
    return part;
  }
  const isAtStart = typeof before === "string" && before.endsWith("\n");
  return part
    .split("\n")
    .map((line, index) =>
      (index > 0 || isAtStart) && isArabicAfterLatin(line) ? RIGHT_TO_LEFT_MARK + line : line,
    )
    .join("\n");
}

/**
 * A text runs in the direction of its first letter, and on phones each of its lines does, so "BMW X5 موديل 2012، فل أوبشن"
 * needs a mark before it. The app's own texts come with theirs.
 */
export function markAsArabic(text: string): string;
export function markAsArabic(children: ReactNode): ReactNode;
export function markAsArabic(children: ReactNode): ReactNode {
  if (!layoutDirection.isRTL) {
    return children;
  }
  const start = isArabicAfterLatin(textOf(children)) ? RIGHT_TO_LEFT_MARK : "";
  const parts = markFurtherLines(children);
  if (typeof parts === "string") {
    return start + parts;
  }
  return start ? [start, parts] : parts;
}

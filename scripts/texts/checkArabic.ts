import type { Message, PluralCategory } from "../../src/core/i18n/types.ts";
import { argumentsOf, parseMessage } from "./message.ts";

const ARABIC_LETTER = /[\u0621-\u064A]/;
const EASTERN_DIGIT = /[\u0660-\u0669\u06F0-\u06F9]/;
const INVISIBLE = /[\u200B-\u200F\u061C\u202A-\u202E\u2066-\u2069\uFEFF]/;
const LATIN_COMMA = /[\u0600-\u06FF}]\s*,|,\s*[\u0600-\u06FF{]/;
const SPAN = /<em>(.*?)<\/em>/g;
const BRANCHES: readonly PluralCategory[] = ["one", "two", "few", "many", "other"];

/** These write their number in Arabic-Indic digits. */
const EASTERN_DIGITS_ALLOWED = new Set([
  "Android 5",
  "Maximum file size is 2 MB",
  "Password is too short. It should be at least 8 characters long",
  "You can reactivate your account at any time within 90 days.",
]);

/** Texts without words whose values stand in another order in Arabic. */
export const REORDERED: Readonly<Record<string, string>> = {
  "0 {currency}": "{currency} 0",
  "68 {currency}": "{currency} 68",
  "{currency} {balance}": "{balance} {currency}",
  "{0} {formattedPrice}": "{formattedPrice} {0}",
  "{0} ({count})": "({count}) {0}",
  "{0} {1} (+{2})": "{0} (+{2}) {1}",
  "{0} {downPayment} - {installmentPlan}": "{installmentPlan} - {downPayment} {0}",
};

export const hasWords = (text: string): boolean => /\p{L}/u.test(text.replace(/\{[^{}]*\}|<\/?em>/g, ""));

const signature = (message: Message): string =>
  argumentsOf(message)
    .map(({ name, branches }) => (branches ? `${name}, plural` : name))
    .sort()
    .join(" | ");

const withoutPlurals = (text: string): string => text.replace(/\{\w+, plural,(?:[^{}]|\{[^{}]*\})*\}/g, "");

/** What each emphasised run holds, or null when the marks are not in pairs. */
function spansOf(text: string): string[] | null {
  const spans = Array.from(text.matchAll(SPAN), ([, content]) => content ?? "");
  const marks = text.match(/<\/?em>/g)?.length ?? 0;
  if (marks !== spans.length * 2 || spans.some((span) => span.includes("<em>"))) {
    return null;
  }
  return spans.map((span) => (span.match(/\{\w+/g) ?? []).sort().join(" ")).sort();
}

function numbersOf(text: string): string[] {
  const western = text.replace(/[\u0660-\u0669]/g, (digit) => String(digit.charCodeAt(0) - 0x0660));
  return (
    withoutPlurals(western)
      .replace(/\{[^{}]*\}/g, "")
      .match(/\d[\d,.:]*\d|\d/g) ?? []
  );
}

function checkNumbers(text: string, value: string): string[] {
  const [wanted, given] = [numbersOf(text), numbersOf(value)];
  const strange = given.filter((number) => !wanted.includes(number));
  const lost = wanted.filter((number) => number.length > 1 && !given.includes(number));
  return [
    ...strange.map((number) => `the English text has no ${number}`),
    ...lost.map((number) => `the number ${number} is missing`),
  ];
}

function checkPlurals(message: Message): string[] {
  return argumentsOf(message).flatMap(({ name, branches }) =>
    branches
      ? BRANCHES.filter((category) => branches[category] === undefined).map(
          (category) => `{${name}} needs a branch for "${category}"`,
        )
      : [],
  );
}

/** What is wrong with the Arabic value of an English text. */
export function checkArabic(text: string, value: string): string[] {
  let message: Message;
  try {
    message = parseMessage(value);
  } catch (error) {
    return [error instanceof Error ? error.message : String(error)];
  }
  const source = parseMessage(text);
  if (signature(source) !== signature(message)) {
    return [`takes the values "${signature(message)}" in place of "${signature(source)}"`];
  }
  const rules: [broken: boolean, fault: string][] = [
    [
      !ARABIC_LETTER.test(value) && hasWords(text),
      "is not Arabic; if it has to stay English, list it in english.json",
    ],
    [JSON.stringify(spansOf(text)) !== JSON.stringify(spansOf(value)), "emphasises other values with <em>"],
    [value.includes("?"), 'takes the Arabic question mark "؟"'],
    [LATIN_COMMA.test(value), 'takes the Arabic comma "،"'],
    [EASTERN_DIGIT.test(value) && !EASTERN_DIGITS_ALLOWED.has(text), "writes numbers with the digits 0 to 9"],
    [INVISIBLE.test(value), "holds an invisible character"],
    [/^\s|\s$/.test(value) && !/^\s|\s$/.test(text), "begins or ends with a blank"],
  ];
  return [
    ...rules.filter(([broken]) => broken).map(([, fault]) => fault),
    ...checkNumbers(text, value),
    ...checkPlurals(message),
  ];
}

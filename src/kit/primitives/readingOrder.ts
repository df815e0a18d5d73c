import type { ReactNode } from "react";
import { layoutDirection } from "src/platform/layoutDirection";
import { textOf } from "./textOf";

/** At least seven digits in groups, of which the first is a prefix: "+961 3 123 456", "03 123456", "٧٠-١٢٣٤٥٦". */
const GROUPED_PHONE_NUMBER =
  /(?<![\d٠-٩])(?=\+?(?:[\d٠-٩][ -]?){7})(?:\+|[0٠][\d٠-٩]*[ -]|[\d٠-٩]{2}[ -])[\d٠-٩ -]*[\d٠-٩]/g;
const ARABIC = /[\u0600-\u06ff]/;

/**
 * Among Arabic words the groups of "03 123 456" would stand from right to left. Only a mark that overrides the direction
 * also holds for Eastern digits.
 */
export function orderPhoneNumbers(text: ReactNode): ReactNode {
  if (Array.isArray(text)) {
    return text.map(orderPhoneNumbers);
  }
  return typeof text === "string" && ARABIC.test(text)
    ? text.replace(GROUPED_PHONE_NUMBER, "\u202d$&\u202c")
    : text;
}

const RIGHT_TO_LEFT_MARK = "\u200f";
const LATIN_FIRST = /^[^A-Za-z\u0600-\u06ff]*[A-Za-z]/;
const count = (text: string, letters: RegExp) => text.match(letters)?.length ?? 0;
const isMostlyArabic = (text: string) => count(text, /[\u0621-\u064a]/g) > count(text, /[A-Za-z]/g);

/** A text runs in the direction of its first letter, so "BMW X5 موديل 2012، فل أوبشن" needs a mark before it. */
export function markDirection(text: string): string;
export function markDirection(children: ReactNode): ReactNode;
export function markDirection(children: ReactNode): ReactNode {
  const text = layoutDirection.isRTL ? textOf(children) : "";
  if (!LATIN_FIRST.test(text) || !isMostlyArabic(text)) {
    return children;
  }
  return typeof children === "string" ? RIGHT_TO_LEFT_MARK + children : [RIGHT_TO_LEFT_MARK, children];
}

import { readTypedNumber, transformArabicNumbersToEnglish } from "src/core";
import type { System } from "src/platform/system";

export type Separators = Pick<System, "decimalSeparator" | "groupingSeparator">;

/** From four digits on there is something to group; the decimals may still be missing. */
const GROUPABLE = /^([1-9]\d{3,})(?:[.,٫](\d*))?$/;

function groupThousands(text: string, { decimalSeparator, groupingSeparator }: Separators): string {
  const [, whole, decimals] = GROUPABLE.exec(text) ?? [];
  if (whole === undefined) {
    return text;
  }
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, groupingSeparator);
  return decimals === undefined ? grouped : grouped + decimalSeparator + decimals;
}

/** Null is an empty field, NaN a text that is no number. */
export function writeNumber(value: number | null, separators?: Separators): string {
  if (value === null || Number.isNaN(value)) {
    return "";
  }
  return separators
    ? groupThousands(String(value).replace(".", separators.decimalSeparator), separators)
    : String(value);
}

/** What was taken out of a text at one place, and what was put there. */
function findChange(before: string, after: string) {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) {
    start += 1;
  }
  let end = 0;
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) {
    end += 1;
  }
  return { removed: before.slice(start, before.length - end), added: after.slice(start, after.length - end) };
}

const ungroup = (text: string, { groupingSeparator }: Separators) => text.replaceAll(groupingSeparator, "");

/** Whether the marks of a text are still those that stood there before. */
function keepsMarks(before: string, text: string, { groupingSeparator }: Separators): boolean {
  const { removed, added } = findChange(before, text);
  // "1,5" in place of "1,250" was pasted; "1,9,567" in place of "1,234,567" can only have been typed.
  const mayBePasted = removed !== "" && added !== "" && !Number.isNaN(readTypedNumber(text));
  return !mayBePasted && !added.includes(groupingSeparator);
}

interface NumberField {
  shown: string;
  /** The text after the last key. A slow phone may send the next one before it has set the field's marks anew. */
  heard?: string;
}

/**
 * The text of a field after a change. A key pressed in "1,500" leaves "1,5000", in which the field's own marks are set
 * anew; a number that was pasted over it keeps the marks that it came with.
 */
export function retypeNumber({ shown, heard = "" }: NumberField, changed: string, separators: Separators) {
  const text = transformArabicNumbersToEnglish(changed);
  const digits = ungroup(shown, separators);
  const isGrouped = shown === groupThousands(digits, separators);
  const hasOwnMarks = [shown, transformArabicNumbersToEnglish(heard)].some(
    (before) => ungroup(before, separators) === digits && keepsMarks(before, text, separators),
  );
  return groupThousands(isGrouped && hasOwnMarks ? ungroup(text, separators) : text, separators);
}

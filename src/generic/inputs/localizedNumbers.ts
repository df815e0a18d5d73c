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

/** Whether one text is the other with something put in at one place. */
function isInsertion(one: string, other: string): boolean {
  const [short, long] = one.length < other.length ? [one, other] : [other, one];
  const start = [...short].findIndex((character, index) => character !== long[index]);
  return short.length < long.length && (start < 0 || long.endsWith(short.slice(start)));
}

const ungroup = (text: string, { groupingSeparator }: Separators) => text.replaceAll(groupingSeparator, "");

/**
 * The text of a field after a change. A key pressed in "1,500" leaves "1,5000", in which the field's own marks are set
 * anew; a number that was pasted over it keeps the marks that it came with.
 */
export function retypeNumber(shown: string, changed: string, separators: Separators): string {
  const text = transformArabicNumbersToEnglish(changed);
  const [before, after] = [ungroup(shown, separators), ungroup(text, separators)];
  const wasGrouped = shown !== before && shown === groupThousands(before, separators);
  // On a slow phone several keys may come at once, after marks that the field has replaced meanwhile.
  const wasTyped = isInsertion(shown, text) || Number.isNaN(readTypedNumber(text));
  const isMarkDeleted = before === after && text.length < shown.length;
  const keepsMarks = wasGrouped && wasTyped && (isMarkDeleted || isInsertion(before, after));
  return groupThousands(keepsMarks ? after : text, separators);
}

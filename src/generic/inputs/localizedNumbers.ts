import { escapeRegex, transformArabicNumbersToEnglish } from "src/core";
import { system } from "src/platform/system";

interface Separators {
  decimalSeparator: string;
  groupingSeparator: string;
}

/**
 * A typed number as the forms check and keep it. Arabic keyboards may offer no other point than their own; a comma
 * stays, since it may group thousands.
 */
export const toPlainNumber = (typed: string): string =>
  transformArabicNumbersToEnglish(typed).replace("٫", ".");

/** Reads what a `LocalizedNumberInput` holds: digits and the device's decimal separator. */
export function readLocalizedNumber(
  text: string | null | undefined,
  { decimalSeparator }: Separators = system,
): number {
  return text ? Number.parseFloat(text.replace(decimalSeparator, ".")) : Number.NaN;
}

/** The typed text without grouping, or null when it is no number of the allowed kind. */
export function acceptLocalizedNumber(
  text: string,
  allowDecimals: boolean,
  { decimalSeparator, groupingSeparator }: Separators = system,
): string | null {
  const ungrouped = text.replace(/\s/g, "").replaceAll(groupingSeparator, "");
  // Keyboards offer either point, whichever the device's format has.
  const value = ungrouped.replace(/[.٫]/g, decimalSeparator);
  const fraction = allowDecimals ? `(${escapeRegex(decimalSeparator)}[0-9]{0,2})?` : "";
  return new RegExp(`^[0-9]*${fraction}$`).test(value) ? value : null;
}

/** Groups the whole part. A separator and what follows it stay as they were typed. */
export function showLocalizedNumber(
  value: string | null | undefined,
  allowDecimals: boolean,
  separators: Separators = system,
): string {
  const { decimalSeparator, groupingSeparator } = separators;
  const [whole = "", fraction] = (value ?? "").split(decimalSeparator);
  const hasFraction = allowDecimals && fraction !== undefined;
  if (!hasFraction && !(Number(whole) > 0)) {
    return "";
  }
  const grouped = whole.replace(/^0+(?=\d)/, "").replace(/\B(?=(\d{3})+$)/g, groupingSeparator);
  return hasFraction ? `${grouped || "0"}${decimalSeparator}${fraction}` : grouped;
}

import { Currency, CurrencyUtils } from "../config";
import { i18n } from "../i18n";
import { escapeRegex, transformArabicNumbersToEnglish } from "../text";

/** What stands between digits and never is a decimal point; also the marks of a writing direction. */
const FILLING = /[\s\p{Cf}'’٬]/gu;

const UNGROUPED = /^(\d*)(?:[.,٫](\d{1,2}))?$/;
const UNGROUPED_WEIGHT = /^(\d*)(?:[.,٫](\d+))?$/;
const GROUPED = [
  /^([1-9]\d{0,2}(?:,\d{3})+)(?:[.٫](\d{1,2}))?$/,
  /^([1-9]\d{0,2}(?:\.\d{3})+)(?:[,٫](\d{1,2}))?$/,
];

function withoutCurrency(text: string): string {
  const names = Object.values(Currency).flatMap((name) => [name, CurrencyUtils.localize(name, i18n)]);
  const currency = `(?:(?:US)?\\p{Sc}|${names.map(escapeRegex).join("|")})`;
  return text.replace(new RegExp(`^${currency}|${currency}$`, "giu"), "");
}

/**
 * Reads a number as people type and paste it: "1,250", "1.250,00", "USD 1 250" or "١٬٢٥٠". NaN stands for all that is
 * no number or could be two. One mark before three digits groups thousands, except in a weight: "1.250" kilograms.
 */
export function readTypedNumber(text: string, isWeight = false): number {
  const bare = withoutCurrency(
    transformArabicNumbersToEnglish(text).replace(FILLING, "").replaceAll("،", ","),
  );
  const spellings = [isWeight ? UNGROUPED_WEIGHT : UNGROUPED, ...GROUPED];
  const [, whole = "", decimals = ""] = spellings.map((one) => one.exec(bare)).find(Boolean) ?? [];
  const number = Number(`${whole.replace(/\D/g, "")}.${decimals}`);
  return number <= Number.MAX_SAFE_INTEGER ? number : Number.NaN;
}
